/**
 * Holds the English wording of the guided tour as one nested constant. Under copilot sit the
 * labels of the tour's own controls and, beside them, a group per area of the app with one plain
 * string per explained element. It also sets the shape for the Spanish and French tour texts,
 * which take its typeof: after a key is added, renamed or removed here, they fail type checking
 * until they follow. Without "as const" each value has the type string, not its literal wording,
 * so a translation can put other words under the same key. Rewording a sentence raises no error
 * there, so translations must be updated by hand.
 */
export const tourTexts = {
  copilot: {
    skip: 'Skip',
    next: 'Next',
    learnMore: 'Learn More',
    previous: 'Back',
    finish: 'Finish',
    seasonSelector: {
      preseason24Button:
        "Get a head start! This button opens a preview of the game's next season. Its cards and ratings are not official: the final stats arrive with the game's release, and some transfers may still be missing. Spotted a mistake? Please report it to us.",
    },
    feed: {
      feedSelector:
        "Welcome to Kovira! Choose your feed here: 'For You' shows posts we recommend, and 'Following' shows posts from people you follow.",
      activityButton: 'Tap here to see your notifications: likes, comments, new followers and more.',
      chatButton:
        'The chat button opens a chat screen where you can send direct messages to other Kovira users.',
      shareButton: 'The share button lets you share posts you like through any platform you prefer.',
      messageButton: 'The message button enables you to send posts directly to other Kovira users.',
      saveButton: 'The save button allows you to save your posts to the photo gallery on your device.',
    },
    profile: {
      avatar:
        "This is the profile photo. Climb the ranks and you'll earn special badges for it, such as weekly gold or monthly silver.",
      likesCount: 'Here you can see all the likes received for posts, comments, squads and user cards.',
      inAppRank: 'In-app rank is an overall score based on the likes a user receives from other users.',
      clubNation:
        'Pick your favorite club and nation to show everyone who you support, and to find friends with the same interests.',
      followButton: "Hit the follow button to keep up with this user's updates on your feed.",
      directMessageButton: 'Use the button to chat directly with this user.',
      editProfileButton:
        "Tap 'Edit Profile' to tell others about yourself. A complete profile helps you connect with others and get more likes.",
      profilePostsTab: 'Check out all the posts made by this user in the profile posts tab.',
      userCardsTab:
        'Explore all the cool personal cards this account has received as rewards in the user cards tab.',
      fantasySquadTabs: "Find all the user's Fantasy squads in the fantasy squad tabs.",
      likedPostsTab: 'See all the posts this user has liked in the liked posts tab.',
      allUserSquadsTab: 'Discover all the squads associated with this user in the all user squads tab.',
      hallOfFameTab: 'The hall of fame tab shows all the awesome in-app achievements earned by this user.',
    },
    squads: {
      tabSelector: "Switch between regular squads, built from any of the game's cards, and fantasy squads.",
    },
    squadDetails: {
      squadInfoTab:
        "Here you can see the squad's total price, rating and chemistry, calculated using the game's Ultimate Team rules.",
      fantasySquadInfoTab:
        "Here you can see the squad's total price, the coins you have left for new players, and the chemistry.",
      squadFormationSelector: 'Choose the squad formation using the squad formation selector.',
      shareSquadButton:
        'Proud of this squad? Share it on social media, or send it to a Kovira user as a direct message.',
      copySquadButton: "Hint: You can copy another user's squads if you like them and want to save them.",
      packsButton: "Tap the Player Packs button to view all the packs you've received with exciting rewards.",
      chemistryVersionSelector:
        'Choose how your chemistry is calculated: with the model used since FUT23, or with the older one with colored links.',
    },
    search: {
      tabSelector: 'Choose what you are looking for: players, Kovira users, Kovira squads or tags.',
      seasonSelectorButton: 'Tap the season selector button to choose a specific season for your search.',
      playerView: 'The player view selector lets you see player cards in full, small card, or list mode.',
      playerFilterPanel: 'Sort players here, and filter them by price, rating, version or position.',
      playerFilterButton:
        'Tap here and start typing to find any filter: a nation, a club, a league, a position or a card type.',
      userFilterPanel:
        "Choose a ranking period, such as 'Weekly Rank' or 'All-Time Rank'. You can also filter users by their favorite club or nation.",
      avatarRankBadge: 'A colored triangle indicating the rank the user would get right now.',
      squadsSelector: 'Choose between Regular or Fantasy squads using the squads selector.',
      dailyPostTag: 'The daily post tag marks special posts that receive the Best Post of the Day award.',
    },
    playerDetails: {
      sharePlayerToSocialMediaButton:
        'Tap the button to share this player on your favorite social media platform.',
      sendPlayerToKoviraUserButton: 'Use this button to send this player to another Kovira user.',
      playerPostsButton: 'Explore all the posts dedicated to your favorite player!',
      chemistryButton:
        'Tap this button to set a chemistry style to your player card and view the updated statistics.',
      compareButton:
        'Use this button to compare two players and make informed decisions about your squad composition.',
      careerButton: 'Use this button to explore player career over UT cards.',
      ratingsTab:
        "Open 'Ratings' to see how good the player is in each position, with the chemistry style you've chosen.",
    },
    editor: {
      aiSticker:
        "Tap 'AI Sticker' and choose a player. Kovira AI will turn the player's image into a sticker for you.",
      nextButton: "Happy with your work? Tap 'Next' to write your post and share it.",
      saveButton: "Save the current view to your phone's gallery with the 'Save' button.",
      layersButton:
        'View all the layers to easily manage them. You can change their order, copy, or remove them.',
      applyButton:
        "Tap 'Apply' to turn what you see into an image that is ready to post. After that, you can no longer edit its players, images and shapes.",
      historyBackButton: "Go back to the previously applied image using the 'History Back' button.",
      historyForwardButton: "Move forward to the next applied image using the 'History Forward' button.",
      filterMenu: "Apply effects to the current view with the 'Filter Menu'.",
      playerComponent:
        "Double-tap the player, or tap 'Edit', to change details such as pace, club or event image.",
      replacePlayerButton:
        'Tap here to swap this player for another. The size and position stay the same, which is handy for templates.',
      deleteLayerButton: "Delete a layer from the view with the 'Delete Layer' button.",
      copyLayerButton: "Copy a layer in the view with the 'Copy Layer' button.",
      scaleLayer:
        'Pinch to scale the layer, and twist two fingers to rotate it. Drag the white dots to scale it in one direction only.',
      resizeText: 'Change the text width using the white rectangle on the right border.',
      resizeSquad:
        'Drag the white rectangles on the top and right borders to resize your squad.\nTip: squads look better on tall images.',
      resizeAllPlayersButton:
        "Tap 'Resize All' to make every player the same size as the one you've selected.",
      textComponent: "Double-tap to quickly edit the text or use the 'Edit' button in the bottom menu.",
      extractPlayerMenu:
        "Tap 'Extract Player' to remove the background from your photo. It works on photos of people.",
      filterImage: 'You can put a filter on any image. Try it on your backgrounds and cards!',
      playerLightComponent:
        "Tap any element of the card, such as the position, the club or the photo, to change it. You'll find more in the 'Edit' menu.",
    },
    cardEditor: {
      cardSizeSelector: "Choose between regular and short card versions using the 'Card Size' button.",
      raritySelector: "Select any card type with the 'Rarity' button.",
      colorsFastEdit:
        'Fast edit option to change the color for all the card text. Useful for creating custom cards.',
    },
    assets: {
      typeSelector:
        "Choose between images provided by Kovira or uploaded by the community using the 'Type Selector'.",
      searchInput: "Search for images by name to find what you need faster with the 'Search Input'.",
      addButton:
        'Tap here to upload your own image to Sorvani, where the whole community can use it. Uploads are not anonymous. If an image or its name breaks the Terms of Service, it can be deleted and your account suspended.',
    },
  },
};
