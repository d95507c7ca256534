export const tourTexts = {
  copilot: {
    skip: 'Skip',
    next: 'Next',
    learnMore: 'Learn More',
    previous: 'Back',
    finish: 'Finish',
    seasonSelector: {
      preseason24Button:
        "Get a head start! This button opens a preview season of the coming game year. Its cards and ratings are not official: the final stats arrive with the game's release, and some transfers may still be missing. Spotted a mistake? Please report it to us.",
    },
    feed: {
      feedSelector:
        'Welcome to Kovira! Choose your feed here: the posts we recommend, or the feed made just for you.',
      activityButton:
        'Tap here to see your notifications: likes, comments and everything else that happens around you.',
      chatButton: 'Your direct messages live here. Tap to chat with other Kovira users.',
      shareButton: 'Seen something great? Tap here to share the post on any platform.',
      messageButton: 'Tap here to send this post to another Kovira user.',
      saveButton: 'Want to keep it? Tap here to save the post to your photo gallery.',
    },
    profile: {
      avatar:
        "This is the account's picture. Climb the ranks and you'll earn special badges for it, such as weekly gold or monthly silver.",
      likesCount: 'Here you see all the likes received for posts, comments, squads and user cards.',
      inAppRank: 'This is the overall score in Kovira. The more likes you receive, the higher you climb.',
      clubNation: 'Here you see the favourite club and nation. Show everyone who you support!',
      followButton: "Tap 'Follow' to get this user's new posts in your feed.",
      directMessageButton: "Tap 'Message' to start a private chat with this user.",
      editProfileButton:
        "Tap 'Edit Profile' to tell others about yourself. A complete profile brings you more likes and contacts.",
      profilePostsTab: 'In this tab you find every post of this profile.',
      userCardsTab: 'In this tab you find the personal cards received as rewards.',
      fantasySquadTabs: 'In this tab you find the fantasy squads and see how they are doing.',
      likedPostsTab: 'Looking for a post you loved? This tab keeps all the liked posts.',
      allUserSquadsTab: 'In this tab you find all the squads built by this profile.',
      hallOfFameTab: "Welcome to the 'Hall Of Fame'! Here you see the achievements earned in Kovira.",
    },
    squads: {
      tabSelector:
        "Switch here between regular squads, which you build from any of the game's cards, and fantasy squads.",
    },
    squadDetails: {
      squadInfoTab:
        "Here you see the squad's total price, rating and chemistry, worked out by the game's Ultimate Team rules.",
      fantasySquadInfoTab:
        "Here you see the squad's total price, the coins you have left for new players, and the chemistry.",
      squadFormationSelector: 'Tap here to choose the formation that suits your players best.',
      shareSquadButton:
        'Proud of this squad? Share it on social media, or send it to a Kovira user as a direct message.',
      copySquadButton: "Hint: you can copy another user's squad. Tap here and make it your own.",
      packsButton: 'Tap here to open the player packs you have received and collect your rewards.',
      chemistryVersionSelector:
        'Choose how your chemistry is worked out: by the model used since FUT23, or by the older one with coloured links.',
    },
    search: {
      tabSelector: 'Choose what you are looking for: players, Kovira users, Kovira squads or tags.',
      seasonSelectorButton: 'Tap here to choose the season whose cards you want to browse.',
      playerView: 'Choose how you see the players: as full cards, as small cards or in a list.',
      playerFilterPanel:
        'Here you set the order of the players and filter them by price, rating, version or position.',
      playerFilterButton:
        'Tap here and start typing to find any filter: a nation, a club, a league, a position or a card type.',
      userFilterPanel:
        "Choose the ranking period, such as 'Summer', 'Week' or 'All-Time'. You can also filter users by their favourite club or nation.",
      avatarRankBadge:
        'See the coloured triangle? It shows you the rank this user would get if the period ended now.',
      squadsSelector: 'Choose whether you browse regular squads or fantasy squads.',
      dailyPostTag: 'This tag marks the Best Post of the Day. Yours could be next!',
    },
    playerDetails: {
      sharePlayerToSocialMediaButton: 'Tap here to share this player on social media.',
      sendPlayerToKoviraUserButton: 'Tap here to send this player to another Kovira user.',
      playerPostsButton: 'Tap here to see what the community has posted about this player.',
      chemistryButton: 'Tap here to apply a chemistry style to the card and see how its stats change.',
      compareButton: "Can't decide between two players? Tap 'Compare' to see them side by side.",
      careerButton: "Tap 'Career' to see this player's cards over the seasons.",
      ratingsTab:
        "Open 'Ratings' to see how good the player is in each position, with the chemistry style you have chosen.",
    },
    editor: {
      aiSticker:
        "Tap 'AI Sticker' and choose a player. Kovira AI will turn the player's image into a sticker for you.",
      nextButton: "Happy with your work? Tap 'Next' to go on and compose your post.",
      saveButton: "Tap 'Save' to keep what you see in your photo gallery.",
      layersButton: 'Tap here to open the list of layers, where you can reorder, copy and remove them.',
      applyButton:
        "Tap 'Apply' to turn what you see into an image that is ready to post. Keep in mind that you can no longer edit its players, images and shapes afterwards.",
      historyBackButton: "Tap 'History Back' to return to the image you applied before.",
      historyForwardButton: "Went back too far? Tap 'History Forward' to step to the next applied image.",
      filterMenu: 'Open this menu to add effects to your whole picture at once.',
      playerComponent:
        "Double-tap the player, or tap 'Edit', to change details such as pace, club or event image.",
      replacePlayerButton:
        "Tap here to swap this player for another, in the same size and place. You'll find it handy for templates.",
      deleteLayerButton: "Tap 'Delete Layer' to remove the layer you have selected.",
      copyLayerButton: "Tap 'Copy Layer' to duplicate the layer you have selected.",
      scaleLayer:
        'Pinch to scale the layer, and twist two fingers to rotate it. Drag the white dots to scale it in one direction only.',
      resizeText: 'Drag the white rectangle on the right border to set the width of your text.',
      resizeSquad:
        'Drag the white rectangles on the top and right borders to resize your squad.\nHint: squads look better on long images.',
      resizeAllPlayersButton: "Tap 'Resize All' to give every player the size of the one you have selected.",
      textComponent: "Double-tap the text, or tap 'Edit', to change it.",
      extractPlayerMenu:
        "Tap 'Extract Player' to remove the background from your photo. It works on photos of people.",
      filterImage: 'You can put a filter on any image. Try it on your backgrounds and cards!',
      playerLightComponent:
        "Tap any element of the card, such as the position, the club or the photo, to change it. You'll find more in the 'Edit' menu.",
    },
    cardEditor: {
      cardSizeSelector: "Tap 'Card Size' to switch between the regular card and the short one.",
      raritySelector: 'Tap here to give your card any card type you like.',
      colorsFastEdit: 'Pick one colour here to change all the text on your card at once.',
    },
    assets: {
      typeSelector:
        "Use the 'Type Selector' to choose between images from Kovira and images from the community.",
      searchInput: 'Know what you need? Type here to search the images by name.',
      addButton:
        'Tap here to upload your own image to Sorvani, where the whole community can use it. Uploads are not anonymous. If an image or its name breaks the Terms of Service, it can be deleted and your account suspended.',
    },
  },
};
