/*
 * Gives the guided tour its French wording, again as one tree under copilot that mirrors the
 * English keys. The strings are complete sentences without placeholders, so no value has to be
 * filled in before they are displayed. Since only the type of the English constant is imported,
 * the two languages are tied together during type checking and stay independent at runtime. The
 * wording is free to differ as long as the key still explains the same element:
 * editor.extractPlayerMenu quotes 'Détourer' where the English quotes 'Extract Player', and
 * several profile texts say "cet onglet" where the English names the tab.
 */
import type { tourTexts as english } from '../en/tourTexts';

/**
 * French elisions such as "l'équipe" contain the character that also delimits strings, so texts
 * with an apostrophe or a quoted label sit in double quotes; in single quotes the string would end
 * at the first apostrophe. The \n in editor.resizeSquad is a real line break that sets the tip
 * apart, and the translations keep it. Some texts state consequences that the type cannot check,
 * so they need care when reworded: editor.applyButton warns that players, images and shapes can no
 * longer be edited, and assets.addButton says that uploads are not anonymous and that a breach can
 * cost the image and the account.
 */
export const tourTexts: typeof english = {
  copilot: {
    skip: 'Passer',
    next: 'Suivant',
    learnMore: 'En savoir plus',
    previous: 'Précédent',
    finish: 'Terminer',
    seasonSelector: {
      preseason24Button:
        "Prends de l'avance ! Ce bouton t'ouvre un aperçu de la prochaine saison. Ses cartes et ses notes ne sont pas officielles : les statistiques définitives arriveront à la sortie du jeu, et il peut manquer des transferts. Tu as repéré une erreur ? Signale-la-nous.",
    },
    feed: {
      feedSelector:
        "Bienvenue sur Kovira ! Choisissez ici votre fil : 'Pour vous' avec les publications que nous recommandons, ou 'Abonnements' avec celles des personnes que vous suivez.",
      activityButton:
        'Touchez ici pour voir vos notifications : likes, commentaires et tout ce qui se passe autour de vous.',
      chatButton: "Le bouton de chat vous permet d'écrire en privé aux autres utilisateurs de Kovira.",
      shareButton: 'Partagez ici, sur la plateforme de votre choix, les publications que vous aimez.',
      messageButton: "Ce bouton envoie des publications directement à d'autres utilisateurs de Kovira.",
      saveButton: 'Ce bouton enregistre les publications dans la galerie de votre appareil.',
    },
    profile: {
      avatar:
        "Voici la photo du compte. Grimpez au classement pour l'orner de badges spéciaux, comme l'or de la semaine ou l'argent du mois.",
      likesCount:
        'Voici tous les likes reçus pour les publications, les commentaires, les équipes et les cartes personnelles.',
      inAppRank: "Le rang dans l'appli est un score global fondé sur les likes des autres utilisateurs.",
      clubNation:
        "Choisissez votre club et votre nation préférés pour montrer qui vous soutenez et trouver des amis aux mêmes centres d'intérêt.",
      followButton: "Touchez 'Suivre' pour voir les nouveautés de cet utilisateur dans votre fil.",
      directMessageButton: 'Utilisez ce bouton pour discuter directement avec cet utilisateur.',
      editProfileButton:
        "Touchez 'Modifier le profil' pour vous présenter. Un profil complet attire plus de likes et de contacts.",
      profilePostsTab: 'Retrouvez dans cet onglet toutes les publications de cet utilisateur.',
      userCardsTab:
        'Découvrez dans cet onglet les superbes cartes personnelles que ce compte a reçues en récompense.',
      fantasySquadTabs: 'Retrouvez ici toutes les équipes de fantasy de cet utilisateur.',
      likedPostsTab: 'Retrouvez dans cet onglet toutes les publications aimées par cet utilisateur.',
      allUserSquadsTab: 'Découvrez dans cet onglet toutes les équipes de cet utilisateur.',
      hallOfFameTab:
        "Le 'Temple de la renommée' réunit tous les beaux succès de cet utilisateur dans l'appli.",
    },
    squads: {
      tabSelector:
        "Passez ici des équipes classiques, composées avec n'importe quelles cartes du jeu, aux équipes de fantasy.",
    },
    squadDetails: {
      squadInfoTab:
        "Voici le prix total, la note et la chimie de l'équipe, calculés selon les règles Ultimate Team du jeu.",
      fantasySquadInfoTab:
        "Voici le prix total de l'équipe, les pièces qu'il vous reste pour recruter et la chimie.",
      squadFormationSelector: "Choisissez ici la formation de l'équipe.",
      shareSquadButton:
        'Cette équipe fait votre fierté ? Partagez-la sur les réseaux sociaux ou envoyez-la en message privé à un utilisateur de Kovira.',
      copySquadButton:
        "Astuce : si l'équipe d'un autre utilisateur vous plaît, vous pouvez la copier et l'enregistrer.",
      packsButton:
        'Touchez ici pour voir tous les packs de joueurs reçus, avec de belles récompenses à la clé.',
      chemistryVersionSelector:
        "Choisissez le calcul de la chimie : le modèle utilisé depuis FUT23, ou l'ancien avec ses liens colorés.",
    },
    search: {
      tabSelector:
        'Choisissez ce que vous cherchez : joueurs, utilisateurs de Kovira, équipes Kovira ou tags.',
      seasonSelectorButton: 'Touchez ici pour choisir la saison de votre recherche.',
      playerView: "Choisissez l'affichage des cartes de joueurs : entières, petites ou en liste.",
      playerFilterPanel:
        'Ici, vous triez les joueurs et les filtrez par prix, évaluation, version ou position.',
      playerFilterButton:
        'Touchez ici et commencez à écrire pour trouver un filtre : nation, club, championnat, position ou type de carte.',
      userFilterPanel:
        "Choisissez la période du classement, comme 'Rang de la semaine' ou 'Rang général'. Vous pouvez aussi filtrer les utilisateurs par club ou nation préférés.",
      avatarRankBadge: "Le triangle coloré indique le rang que l'utilisateur obtiendrait en ce moment.",
      squadsSelector: 'Choisissez entre les équipes classiques et les équipes de fantasy.',
      dailyPostTag: 'Ce tag signale les publications spéciales élues meilleure publication du jour.',
    },
    playerDetails: {
      sharePlayerToSocialMediaButton:
        'Touchez ce bouton pour partager ce joueur sur votre réseau social préféré.',
      sendPlayerToKoviraUserButton:
        'Utilisez ce bouton pour envoyer ce joueur à un autre utilisateur de Kovira.',
      playerPostsButton: 'Découvrez toutes les publications consacrées à votre joueur préféré !',
      chemistryButton:
        'Touchez ici pour donner un style de chimie à la carte et voir ses nouvelles statistiques.',
      compareButton: 'Comparez ici deux joueurs pour bien choisir la composition de votre équipe.',
      careerButton: 'Utilisez ce bouton pour parcourir la carrière du joueur à travers ses cartes UT.',
      ratingsTab:
        "Ouvrez 'Évaluations' pour voir ce que vaut le joueur à chaque position, avec le style de chimie choisi.",
    },
    editor: {
      aiSticker:
        "Touchez 'Sticker IA' et choisissez un joueur. L'IA de Kovira transformera son image en sticker.",
      nextButton: "Le résultat vous plaît ? Touchez 'Suivant' pour rédiger votre publication.",
      saveButton: "Touchez 'Enregistrer' pour garder la vue actuelle dans la galerie de votre téléphone.",
      layersButton:
        'Affichez tous les calques pour les gérer facilement : réordonnez-les, copiez-les ou supprimez-les.',
      applyButton:
        "Touchez 'Appliquer' pour obtenir une image prête à poster. Attention, vous ne pourrez plus modifier ses joueurs, ses images et ses formes.",
      historyBackButton: "Ce bouton vous ramène à l'image appliquée précédemment.",
      historyForwardButton: "Passez à l'image appliquée suivante avec le bouton 'Rétablir'.",
      filterMenu: "Appliquez des effets à la vue actuelle avec le 'Menu des filtres'.",
      playerComponent:
        "Touchez deux fois le joueur, ou touchez 'Modifier', pour changer sa vitesse, son club ou son image d'événement, par exemple.",
      replacePlayerButton:
        'Touchez ici pour remplacer ce joueur par un autre, à la même taille et à la même place. Pratique pour les modèles !',
      deleteLayerButton: "Retirez un calque de la vue avec le bouton 'Supprimer le calque'.",
      copyLayerButton: "Dupliquez un calque de la vue avec le bouton 'Copier le calque'.",
      scaleLayer:
        "Pincez pour redimensionner le calque et tournez deux doigts pour le faire pivoter. Faites glisser les points blancs pour l'étirer dans un seul sens.",
      resizeText: 'Changez la largeur du texte avec le rectangle blanc du bord droit.',
      resizeSquad:
        'Faites glisser les rectangles blancs en haut et à droite pour redimensionner votre équipe.\nAstuce : les équipes rendent mieux sur les images en hauteur.',
      resizeAllPlayersButton:
        "Touchez 'Tout ajuster' pour donner à tous les joueurs la taille de celui que vous avez sélectionné.",
      textComponent:
        "Touchez deux fois le texte pour le changer rapidement, ou utilisez 'Modifier' dans le menu du bas.",
      extractPlayerMenu:
        "Touchez 'Détourer' pour retirer le fond de votre photo. Cela fonctionne sur les photos de personnes.",
      filterImage:
        "Vous pouvez appliquer un filtre à n'importe quelle image. Essayez sur vos fonds et vos cartes !",
      playerLightComponent:
        "Touchez un élément de la carte, comme la position, le club ou la photo, pour le changer. Le menu 'Modifier' vous en propose davantage.",
    },
    cardEditor: {
      cardSizeSelector: "Choisissez la version normale ou courte de la carte avec le bouton 'Format'.",
      raritySelector: "Choisissez n'importe quel type de carte avec le bouton 'Rareté'.",
      colorsFastEdit:
        'Changez vite la couleur de tout le texte de la carte. Pratique pour créer vos propres cartes.',
    },
    assets: {
      typeSelector:
        "Choisissez avec le 'Sélecteur de type' entre les images de Kovira et celles de la communauté.",
      searchInput: "Cherchez les images par leur nom dans le 'Champ de recherche' pour trouver plus vite.",
      addButton:
        "Touchez ici pour ajouter votre image à Sorvani, où toute la communauté pourra l'utiliser. Les envois ne sont pas anonymes. Si une image ou son nom enfreint les Conditions d'utilisation, elle peut être supprimée et votre compte suspendu.",
    },
  },
};
