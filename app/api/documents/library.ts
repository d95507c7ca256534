/*
 * Defines the documents for two libraries: image assets arranged in groups, and templates that
 * users save, like and share. Template queries and the mutations that return a template build on
 * one fragment chain, TemplateList inside TemplateDetails, so a mutation result has the fields a
 * list row needs. Paging variables are named `$first` and `$offset` throughout, while the server
 * fields take `limit` or `first` with `skip`, and the mapping is done inside each document. An
 * asset query needs a group id, which `ASSET_GROUPS` supplies.
 */
import { gql } from '../gql.ts';
import type * as Typed from '../generated/library.ts';
import { SharingUserListFragment } from './sharing.ts';

/**
 * Hidden groups are filtered out by the server, and the highest `order` value comes first.
 */
export const ASSET_GROUPS: Typed.ASSET_GROUPS = gql`
  query ASSET_GROUPS {
    groups: AssetsGroup(filter: { hidden: false }, orderBy: [order_desc]) {
      id
      name
      imagePath
      order
    }
  }
`;

/**
 * `$groupId` is the one required variable; search text, the custom flag and paging may be left
 * out.
 */
export const ASSETS: Typed.ASSETS = gql`
  query ASSETS($search: String, $groupId: ID!, $custom: Boolean, $first: Int, $offset: Int) {
    assets: assetsV2(search: $search, groupId: $groupId, custom: $custom, first: $first, skip: $offset) {
      id
      name
      imagePath
      thumbImagePath
      title
      width
      height
    }
  }
`;

/**
 * Selects the same fields as `ASSETS`, so the returned asset can be added to a loaded list without
 * another query. Keep the two selections in step.
 */
export const ADD_ASSET: Typed.ADD_ASSET = gql`
  mutation ADD_ASSET(
    $groupId: ID!
    $name: String!
    $title: String!
    $imagePath: String!
    $thumbImagePath: String!
    $width: Int
    $height: Int
  ) {
    addAsset(
      groupId: $groupId
      name: $name
      title: $title
      imagePath: $imagePath
      thumbImagePath: $thumbImagePath
      width: $width
      height: $height
    ) {
      id
      name
      imagePath
      thumbImagePath
      title
      width
      height
    }
  }
`;

/**
 * The alias `assetStarters` keeps the response key stable when the versioned field behind it
 * changes.
 */
export const GET_ASSET_STARTERS: Typed.GET_ASSET_STARTERS = gql`
  query GET_ASSET_STARTERS_V3 {
    assetStarters: assetStartersV4 {
      id
      type
      url
      thumb
      height
      width
      contentPath
      templateVersion
    }
  }
`;

export const TemplateFragment: Typed.TemplateFragment = gql`
  fragment TemplateList on Template {
    id
    url
    name
    contentPath
    width
    height
    version
  }
`;

/**
 * Brings the TemplateList definition with it, so documents that spread TemplateDetails interpolate
 * only this constant. A spread whose definition is absent from the document fails GraphQL
 * validation.
 */
export const TemplateDetailsFragment: Typed.TemplateDetailsFragment = gql`
  fragment TemplateDetails on Template {
    ...TemplateList
    author {
      id
      username
      avatarPath
    }
    likesCount
    meLikes
    access
  }
  ${TemplateFragment}
`;

export const COMMUNITY_TEMPLATES_QUERY: Typed.COMMUNITY_TEMPLATES_QUERY = gql`
  query COMMUNITY_TEMPLATES_QUERY($text: String!, $first: Int, $offset: Int) {
    templates: templateCommunitySearch(text: $text, limit: $first, skip: $offset) {
      ...TemplateDetails
    }
  }
  ${TemplateDetailsFragment}
`;

export const MY_TEMPLATES_QUERY: Typed.MY_TEMPLATES_QUERY = gql`
  query MY_TEMPLATES_QUERY($text: String!, $first: Int, $offset: Int) {
    templates: templateMySearch(text: $text, limit: $first, skip: $offset) {
      ...TemplateDetails
    }
  }
  ${TemplateDetailsFragment}
`;

/**
 * Adds `sharedToMe` to the common details, as the shared list does; the community and own lists
 * leave it out, so code handling rows from several lists must allow for its absence.
 */
export const STORE_TEMPLATES_QUERY: Typed.STORE_TEMPLATES_QUERY = gql`
  query STORE_TEMPLATES_QUERY($text: String!, $first: Int, $offset: Int) {
    templates: templateStoreSearch(text: $text, limit: $first, skip: $offset) {
      ...TemplateDetails
      sharedToMe
    }
  }
  ${TemplateDetailsFragment}
`;

export const SHARED_TEMPLATES_QUERY: Typed.SHARED_TEMPLATES_QUERY = gql`
  query SHARED_TEMPLATES_QUERY($text: String!, $first: Int, $offset: Int) {
    templates: templateSharedSearch(text: $text, limit: $first, skip: $offset) {
      ...TemplateDetails
      sharedToMe
    }
  }
  ${TemplateDetailsFragment}
`;

/**
 * There is no id among the variables, and all of them are nullable, so GraphQL itself will not
 * reject a save with missing values. The id of the saved template comes from the returned
 * TemplateDetails.
 */
export const SAVE_TEMPLATE: Typed.SAVE_TEMPLATE = gql`
  mutation SAVE_TEMPLATE_V6(
    $name: String
    $url: String
    $contentPath: String
    $access: String
    $assets: [ID]
  ) {
    saveTemplate: saveTemplateV6(
      name: $name
      url: $url
      contentPath: $contentPath
      access: $access
      assets: $assets
    ) {
      ...TemplateDetails
    }
  }
  ${TemplateDetailsFragment}
`;

/**
 * Returns a leaf value rather than a template, so `likesCount` and `meLikes` of a loaded row are
 * not refreshed by the response. `$created` is supplied by the caller.
 */
export const LIKE_TEMPLATE: Typed.LIKE_TEMPLATE = gql`
  mutation LIKE_TEMPLATE($id: ID!, $created: String!) {
    likeTemplate: likeTemplate(id: $id, created: $created)
  }
`;

export const DELETE_TEMPLATE: Typed.DELETE_TEMPLATE = gql`
  mutation DELETE_TEMPLATE($id: ID!) {
    deleteTemplate: removeTemplate(id: $id)
  }
`;

export const CHANGE_TEMPLATE_ACCESS: Typed.CHANGE_TEMPLATE_ACCESS = gql`
  mutation CHANGE_TEMPLATE_ACCESS($id: ID!, $access: String!) {
    changeTemplateAccess(id: $id, access: $access) {
      ...TemplateDetails
      sharedToMe
    }
  }
  ${TemplateDetailsFragment}
`;

/**
 * The list itself may be null or left out, but `[ID!]` forbids a null inside it: `["a", null]` is
 * rejected before the mutation runs. The template comes back whole, with its access and sharing
 * state.
 */
export const SHARE_TEMPLATE: Typed.SHARE_TEMPLATE = gql`
  mutation SHARE_TEMPLATE($id: ID!, $userIds: [ID!]) {
    shareTemplate(id: $id, userIds: $userIds) {
      ...TemplateDetails
      sharedToMe
    }
  }
  ${TemplateDetailsFragment}
`;

export const UNSHARE_TEMPLATE: Typed.UNSHARE_TEMPLATE = gql`
  mutation UNSHARE_TEMPLATE($id: ID!, $userIds: [ID!]) {
    unshareTemplate(id: $id, userIds: $userIds) {
      ...TemplateDetails
      sharedToMe
    }
  }
  ${TemplateDetailsFragment}
`;

/**
 * `$id` is declared `String!` here, unlike the `ID!` of the template mutations. A variable's type
 * must match the argument it is passed to, so it cannot be changed on the client alone.
 */
export const TEMPLATE_SHARED_USERS_LIST: Typed.TEMPLATE_SHARED_USERS_LIST = gql`
  query TEMPLATE_SHARED_USERS_LIST($text: String!, $id: String!, $first: Int, $offset: Int) {
    users: templateSharedUsersList(text: $text, id: $id, limit: $first, skip: $offset) {
      ...SharingUserList
    }
  }
  ${SharingUserListFragment}
`;
