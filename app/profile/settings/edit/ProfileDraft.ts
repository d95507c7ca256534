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

/** `name` and `bio` are absent while their field holds a text that can't be saved. */
interface Form {
  name?: string;
  bio?: string;
  platform: string;
}

type ProfileRecord = Partial<Pick<UserDetails, Field>>;

interface Services {
  /** Answers the profile as the server has it now. */
  load(): Promise<ProfileRecord>;
  /** Answers the address of the stored picture. */
  upload(path: string): Promise<string>;
  send(variables: UPDATE_USER_DETAILS_Variables): Promise<unknown>;
}

const editable = (record: ProfileRecord) =>
  Object.fromEntries(
    [...pictureFields, ...textFields].map((field) => [field, record[field] ?? '']),
  ) as EditedProfile;

/** A profile while it is edited. Nothing leaves the device before `save`. */
export class ProfileDraft {
  profile: EditedProfile;
  form: Form;
  saving = false;

  readonly #services: Services;
  /** Without what has been sent: the answer may be lost, and the server hold another value than this. */
  readonly #before: Partial<EditedProfile>;
  /** The picked files, each with its address once it is uploaded: a second try doesn't upload it again. */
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

  /** Takes a file of the device, or the empty text for no picture. */
  setPicture(field: PictureField, path: string): void {
    if (path) this.#picked.set(path, undefined);
    this.profile = { ...this.profile, [field]: path };
  }

  /** Answers whether this call saved. After a success the draft stays locked, since its screen is about to go. */
  async save(): Promise<boolean> {
    if (this.saving || !this.isValid) return false;
    this.saving = true;
    try {
      const edited = { ...this.profile };
      for (const field of pictureFields) edited[field] = await this.#addressOf(edited[field]);
      // All fields are sent, and another device may have changed some of them meanwhile.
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

  async #addressOf(path: string): Promise<string> {
    if (!this.#picked.has(path)) return path;
    const address = this.#picked.get(path) ?? (await this.#services.upload(path));
    this.#picked.set(path, address);
    return address;
  }
}
