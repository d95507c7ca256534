// Made by `npm run generate` from documents/library.ts. Do not edit.
import type { TypedDocumentNode } from '@apollo/client';
import type { SharingUserList } from './sharing.ts';

export type ADD_ASSET_Variables = {
  groupId: string;
  name: string;
  title: string;
  imagePath: string;
  thumbImagePath: string;
  width?: number | null;
  height?: number | null;
};
export type ADD_ASSET_Data = {
  addAsset: {
    __typename: 'Asset';
    id: string;
    name: string;
    imagePath: string;
    thumbImagePath: string;
    title: string;
    width: number;
    height: number;
  };
};

export type ASSETS_Variables = {
  search?: string | null;
  groupId: string;
  custom?: boolean | null;
  first?: number | null;
  offset?: number | null;
};
export type ASSETS_Data = {
  assets: Array<{
    __typename: 'Asset';
    id: string;
    name: string;
    imagePath: string;
    thumbImagePath: string;
    title: string;
    width: number;
    height: number;
  }>;
};

export type ASSET_GROUPS_Variables = { [key: string]: never };
export type ASSET_GROUPS_Data = {
  groups: Array<{ __typename: 'AssetsGroup'; id: string; name: string; imagePath: string; order: number }>;
};

export type CHANGE_TEMPLATE_ACCESS_Variables = { id: string; access: string };
export type CHANGE_TEMPLATE_ACCESS_Data = {
  changeTemplateAccess: { __typename: 'Template'; sharedToMe: boolean } & TemplateDetails;
};

export type COMMUNITY_TEMPLATES_QUERY_Variables = {
  text: string;
  first?: number | null;
  offset?: number | null;
};
export type COMMUNITY_TEMPLATES_QUERY_Data = { templates: Array<TemplateDetails> };

export type DELETE_TEMPLATE_Variables = { id: string };
export type DELETE_TEMPLATE_Data = { deleteTemplate: boolean };

export type GET_ASSET_STARTERS_Variables = { [key: string]: never };
export type GET_ASSET_STARTERS_Data = {
  assetStarters: Array<{
    __typename: 'AssetStarter';
    id: string;
    type: string;
    url: string;
    thumb: string;
    height: number;
    width: number;
    contentPath: string | null;
    templateVersion: number | null;
  }>;
};

export type LIKE_TEMPLATE_Variables = { id: string; created: string };
export type LIKE_TEMPLATE_Data = { likeTemplate: boolean };

export type MY_TEMPLATES_QUERY_Variables = { text: string; first?: number | null; offset?: number | null };
export type MY_TEMPLATES_QUERY_Data = { templates: Array<TemplateDetails> };

export type SAVE_TEMPLATE_Variables = {
  name?: string | null;
  url?: string | null;
  contentPath?: string | null;
  access?: string | null;
  assets?: Array<string | null> | string | null;
};
export type SAVE_TEMPLATE_Data = { saveTemplate: TemplateDetails };

export type SHARED_TEMPLATES_QUERY_Variables = {
  text: string;
  first?: number | null;
  offset?: number | null;
};
export type SHARED_TEMPLATES_QUERY_Data = {
  templates: Array<{ __typename: 'Template'; sharedToMe: boolean } & TemplateDetails>;
};

export type SHARE_TEMPLATE_Variables = { id: string; userIds?: Array<string> | string | null };
export type SHARE_TEMPLATE_Data = {
  shareTemplate: { __typename: 'Template'; sharedToMe: boolean } & TemplateDetails;
};

export type STORE_TEMPLATES_QUERY_Variables = { text: string; first?: number | null; offset?: number | null };
export type STORE_TEMPLATES_QUERY_Data = {
  templates: Array<{ __typename: 'Template'; sharedToMe: boolean } & TemplateDetails>;
};

export type TEMPLATE_SHARED_USERS_LIST_Variables = {
  text: string;
  id: string;
  first?: number | null;
  offset?: number | null;
};
export type TEMPLATE_SHARED_USERS_LIST_Data = { users: Array<SharingUserList> };

export type TemplateDetails = {
  __typename: 'Template';
  likesCount: number;
  meLikes: boolean;
  access: string;
  author: { __typename: 'User'; id: string; username: string; avatarPath: string };
} & TemplateList;

export type TemplateList = {
  __typename: 'Template';
  id: string;
  url: string;
  name: string;
  contentPath: string;
  width: number;
  height: number;
  version: number | null;
};

export type UNSHARE_TEMPLATE_Variables = { id: string; userIds?: Array<string> | string | null };
export type UNSHARE_TEMPLATE_Data = {
  unshareTemplate: { __typename: 'Template'; sharedToMe: boolean } & TemplateDetails;
};

export type ADD_ASSET = TypedDocumentNode<ADD_ASSET_Data, ADD_ASSET_Variables>;
export type ASSETS = TypedDocumentNode<ASSETS_Data, ASSETS_Variables>;
export type ASSET_GROUPS = TypedDocumentNode<ASSET_GROUPS_Data, ASSET_GROUPS_Variables>;
export type CHANGE_TEMPLATE_ACCESS = TypedDocumentNode<
  CHANGE_TEMPLATE_ACCESS_Data,
  CHANGE_TEMPLATE_ACCESS_Variables
>;
export type COMMUNITY_TEMPLATES_QUERY = TypedDocumentNode<
  COMMUNITY_TEMPLATES_QUERY_Data,
  COMMUNITY_TEMPLATES_QUERY_Variables
>;
export type DELETE_TEMPLATE = TypedDocumentNode<DELETE_TEMPLATE_Data, DELETE_TEMPLATE_Variables>;
export type GET_ASSET_STARTERS = TypedDocumentNode<GET_ASSET_STARTERS_Data, GET_ASSET_STARTERS_Variables>;
export type LIKE_TEMPLATE = TypedDocumentNode<LIKE_TEMPLATE_Data, LIKE_TEMPLATE_Variables>;
export type MY_TEMPLATES_QUERY = TypedDocumentNode<MY_TEMPLATES_QUERY_Data, MY_TEMPLATES_QUERY_Variables>;
export type SAVE_TEMPLATE = TypedDocumentNode<SAVE_TEMPLATE_Data, SAVE_TEMPLATE_Variables>;
export type SHARED_TEMPLATES_QUERY = TypedDocumentNode<
  SHARED_TEMPLATES_QUERY_Data,
  SHARED_TEMPLATES_QUERY_Variables
>;
export type SHARE_TEMPLATE = TypedDocumentNode<SHARE_TEMPLATE_Data, SHARE_TEMPLATE_Variables>;
export type STORE_TEMPLATES_QUERY = TypedDocumentNode<
  STORE_TEMPLATES_QUERY_Data,
  STORE_TEMPLATES_QUERY_Variables
>;
export type TEMPLATE_SHARED_USERS_LIST = TypedDocumentNode<
  TEMPLATE_SHARED_USERS_LIST_Data,
  TEMPLATE_SHARED_USERS_LIST_Variables
>;
export type TemplateDetailsFragment = TypedDocumentNode<TemplateDetails>;
export type TemplateFragment = TypedDocumentNode<TemplateList>;
export type UNSHARE_TEMPLATE = TypedDocumentNode<UNSHARE_TEMPLATE_Data, UNSHARE_TEMPLATE_Variables>;
