import { useState } from 'react';
import { View } from 'react-native';

import { useTheme } from '../../app/core/theme/ThemeContext';
import {
  Button,
  CommentsButton,
  LikeButton,
  ProgressButton,
  SaveIcon,
  ShareButton,
  ShareIcon,
  Toggle,
} from '../../app/ui';
import { Story } from '../Story';

const appearances = ['filled', 'outline', 'ghost'] as const;
const statuses = ['primary', 'basic', 'success', 'info', 'warning', 'danger'] as const;
const sizes = ['tiny', 'small', 'medium', 'large', 'giant'] as const;

export function ButtonsPage() {
  const [pending, setPending] = useState(false);
  const [checked, setChecked] = useState(true);
  const spinnerColor = useTheme()['text-primary-color'];
  return (
    <>
      {appearances.map((appearance) => (
        <Story key={appearance} title={appearance} row>
          {statuses.map((status) => (
            <Button key={status} appearance={appearance} status={status}>
              {status}
            </Button>
          ))}
          <Button appearance={appearance} disabled>
            disabled
          </Button>
        </Story>
      ))}
      <Story title="Sizes and icons" row>
        {sizes.map((size) => (
          <Button key={size} size={size} icon={SaveIcon}>
            {size}
          </Button>
        ))}
        <Button status="basic" icon={ShareIcon} accessibilityLabel="Share squad" />
      </Story>
      <Story title="ProgressButton">
        <ProgressButton text="SIGN IN" pending={pending} onPress={() => setPending(!pending)} />
        <ProgressButton text="CONTINUE" appearance="outline" color={spinnerColor} pending />
        <ProgressButton text="SIGN UP" disabled />
      </Story>
      <Story title="Toggle" row>
        <Toggle text="Sounds" checked={checked} onChange={setChecked} />
        <Toggle text="Muted" checked={!checked} onChange={(muted) => setChecked(!muted)} />
        <Toggle text="Locked" checked={checked} disabled onChange={setChecked} />
      </Story>
      <PostActions title="Post actions" />
      <PostActions title="Tinted" tintColor={spinnerColor} />
      <PostActions title="Tiny" tiny />
      <PostActions title="Player tiny" playerTiny />
      <PostActions title="Tiny and player tiny" tiny playerTiny />
    </>
  );
}

function PostActions({
  title,
  ...variant
}: {
  title: string;
  tiny?: boolean;
  playerTiny?: boolean;
  tintColor?: string;
}) {
  const [likes, setLikes] = useState(false);
  return (
    <Story title={title}>
      <View style={{ flexDirection: 'row', gap: 12 }}>
        <LikeButton {...variant} likes={likes} count={Number(likes)} onPress={() => setLikes(!likes)} />
        <LikeButton {...variant} likes count={248} />
        <CommentsButton {...variant} count={17} />
        {!variant.tiny && !variant.playerTiny && <ShareButton tintColor={variant.tintColor} />}
      </View>
    </Story>
  );
}
