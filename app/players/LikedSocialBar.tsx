import { SocialBar, type SocialBarProps, type SocialItem } from '../social/posts/SocialBar';
import { usePlayerLike } from './likePlayer';

export interface LikedSocialBarProps extends SocialBarProps {
  item: SocialItem & { id: string; season: string };
}

/** A player's social bar. Its heart button sends the like itself. */
export function LikedSocialBar(props: LikedSocialBarProps) {
  const like = usePlayerLike();
  function onLikePress() {
    like(props.item);
    props.onLikePress?.();
  }
  return <SocialBar {...props} onLikePress={onLikePress} />;
}
