import { observableRef, runInAction } from 'mobx';

import type { UserDetails } from '../../../api/generated/userFragments';
import type { UPDATE_USER_DETAILS_Variables } from '../../../api/generated/users';
import { makeStore } from '../../../core/stores/makeStore';

/** In the order in which they are uploaded. */
const pictureFields = ['avatarPath', 'backgroundPath'] as const;
export type PictureField = (typeof pictureFields)[number];

const textFields = ['name', 'bio', 'xboxNickname', 'psNickname', 'pcNickname', 'platform'] as const;
type Field = PictureField | (typeof textFields)[number];

export type EditedProfile = Record<Field, string>;

/** `name` and `bio` are undefined while their field contains an invalid text. */
interface Form {
  name?: string;
  bio?: string;
  platform: string;
}

type ProfileRecord = Partial<Pick<UserDetails, Field>>;

interface Services {
  /** Returns the profile that the server has now. */
  load(): Promise<ProfileRecord>;
  /** Returns the URL of the stored picture. */
  upload(path: string): Promise<string>;
  send(variables: UPDATE_USER_DETAILS_Variables): Promise<unknown>;
}

const editable = (record: ProfileRecord) =>
  Object.fromEntries(
    [...pictureFields, ...textFields].map((field) => [field, record[field] ?? '']),
  ) as EditedProfile;

/** A profile that is being edited. Nothing is sent before `save`. */
export class ProfileDraft {
  profile: EditedProfile;
  form: Form;
  saving = false;

  readonly #services: Services;
  /** The values before the edits. A field that was sent has none: its response may have been lost. */
  readonly #before: Partial<EditedProfile>;
  /** The picked files, each with its URL after the upload, so that a retry doesn't upload it again. */
  readonly #picked = new Map<string, string | undefined>();

  constructor(record: ProfileRecord, preferredPlatform: string, services: Services) {
    this.profile = editable(record);
    this.#before = { ...this.profile };
    this.form = { name: this.profile.name, bio: this.profile.bio, platform: preferredPlatform };
    this.#services = services;
    makeStore(this, { profile: observableRef, form: observableRef });
  }

  get isValid(): boolean {
    return this.form.name !== undefined && this.form.bio !== undefined;
  }

  edit(values: Partial<Form>): void {
    this.form = { ...this.form, ...values };
    const { name = this.profile.name, bio = this.profile.bio, platform } = this.form;
    this.profile = { ...this.profile, name, bio, platform };
  }

  /** `path` is a file on the device, or an empty string for no picture. */
  setPicture(field: PictureField, path: string): void {
    if (path) this.#picked.set(path, undefined);
    this.profile = { ...this.profile, [field]: path };
  }

  /**
   * Returns whether this call has saved the profile. After a success the draft stays locked, because its
   * screen is about to close.
   */
  async save(): Promise<boolean> {
    if (this.saving || !this.isValid) return false;
    this.saving = true;
    try {
      const edited = { ...this.profile };
      for (const field of pictureFields) edited[field] = await this.#urlOf(edited[field]);
      // The mutation contains all fields, and another device may have changed some of them in the meantime.
      const stored = editable(await this.#services.load());
      const ownEdits = Object.entries(edited).filter(
        ([field, value]) => value !== this.#before[field as Field],
      );
      for (const [field] of ownEdits) delete this.#before[field as Field];
      await this.#services.send({ ...stored, ...Object.fromEntries(ownEdits) });
      return true;
    } catch (failure) {
      runInAction(() => (this.saving = false));
      throw failure;
    }
  }

  async #urlOf(path: string): Promise<string> {
    if (!this.#picked.has(path)) return path;
    const url = this.#picked.get(path) ?? (await this.#services.upload(path));
    this.#picked.set(path, url);
    return url;
  }
}
