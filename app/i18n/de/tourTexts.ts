import type { tourTexts as english } from '../en/tourTexts';

export const tourTexts: typeof english = {
  copilot: {
    skip: 'Überspringen',
    next: 'Weiter',
    learnMore: 'Mehr erfahren',
    previous: 'Zurück',
    finish: 'Beenden',
    seasonSelector: {
      preseason24Button:
        'Sichern Sie sich einen Vorsprung! Hier öffnen Sie eine Vorschau auf die kommende Saison. Karten und Bewertungen sind nicht offiziell: Die endgültigen Werte kommen mit dem Spiel, und einige Transfers können noch fehlen. Fehler entdeckt? Bitte melden Sie ihn uns.',
    },
    feed: {
      feedSelector:
        "Willkommen bei Kovira! Wählen Sie hier Ihren Feed: 'Für dich' mit unseren Empfehlungen oder 'Gefolgt' mit den Beiträgen derer, denen Sie folgen.",
      activityButton:
        'Hier sehen Sie Ihre Benachrichtigungen: Likes, Kommentare und alles, was sonst passiert.',
      chatButton: 'Der Chat-Button öffnet Ihre Direktnachrichten mit anderen Kovira-Benutzern.',
      shareButton: 'Hier teilen Sie Beiträge, die Ihnen gefallen, auf der Plattform Ihrer Wahl.',
      messageButton: 'Hier senden Sie Beiträge direkt an andere Kovira-Benutzer.',
      saveButton: 'Hier speichern Sie Beiträge in der Fotogalerie Ihres Geräts.',
    },
    profile: {
      avatar:
        'Das ist das Profilbild. Steigen Sie im Rang auf und verdienen Sie Abzeichen dafür, etwa Wochen-Gold oder Monats-Silber.',
      likesCount: 'Hier sehen Sie alle Likes für Beiträge, Kommentare, Teams und Benutzerkarten.',
      inAppRank: 'Der Rang in der App ist eine Gesamtwertung aus den Likes anderer Benutzer.',
      clubNation:
        'Wählen Sie Lieblingsverein und Nation: So zeigen Sie, für wen Ihr Herz schlägt, und finden Freunde mit denselben Interessen.',
      followButton: "Tippen Sie auf 'Folgen', um Neues von diesem Benutzer in Ihrem Feed zu sehen.",
      directMessageButton: 'Hier chatten Sie direkt mit diesem Benutzer.',
      editProfileButton:
        "Tippen Sie auf 'Profil bearbeiten' und erzählen Sie von sich. Ein vollständiges Profil bringt mehr Likes und Kontakte.",
      profilePostsTab: 'In diesem Tab finden Sie alle Beiträge dieses Benutzers.',
      userCardsTab:
        'Entdecken Sie in diesem Tab die coolen persönlichen Karten, die dieses Konto als Belohnung erhielt.',
      fantasySquadTabs: 'Hier finden Sie alle Fantasy-Teams dieses Benutzers.',
      likedPostsTab: 'In diesem Tab sehen Sie alle Beiträge, die diesem Benutzer gefallen.',
      allUserSquadsTab: 'Entdecken Sie in diesem Tab alle Teams dieses Benutzers.',
      hallOfFameTab: "Die 'Hall of Fame' zeigt alle tollen Erfolge dieses Benutzers in der App.",
    },
    squads: {
      tabSelector:
        'Wechseln Sie hier zwischen normalen Teams aus beliebigen Karten des Spiels und Fantasy-Teams.',
    },
    squadDetails: {
      squadInfoTab:
        'Hier sehen Sie Gesamtpreis, Bewertung und Chemie des Teams nach den Regeln von Ultimate Team.',
      fantasySquadInfoTab:
        'Hier sehen Sie den Gesamtpreis des Teams, Ihre Münzen für neue Spieler und die Chemie.',
      squadFormationSelector: 'Wählen Sie hier die Formation des Teams.',
      shareSquadButton:
        'Stolz auf dieses Team? Teilen Sie es in sozialen Medien oder per Direktnachricht mit einem Kovira-Benutzer.',
      copySquadButton:
        'Tipp: Gefällt Ihnen das Team eines anderen Benutzers, können Sie es kopieren und speichern.',
      packsButton: 'Tippen Sie hier, um alle erhaltenen Spieler-Packs mit spannenden Belohnungen zu sehen.',
      chemistryVersionSelector:
        "Im 'Chemistry Version Selector' wählen Sie, wie die Chemie berechnet wird: wie seit FUT23 oder wie früher mit farbigen Linien.",
    },
    search: {
      tabSelector: 'Wählen Sie, was Sie suchen: Spieler, Kovira-Benutzer, Kovira-Teams oder Tags.',
      seasonSelectorButton: 'Tippen Sie hier, um die Saison für Ihre Suche zu wählen.',
      playerView: 'Wählen Sie, wie Sie die Spielerkarten sehen: groß, klein oder als Liste.',
      playerFilterPanel:
        'Hier sortieren Sie die Spieler und filtern nach Preis, Bewertung, Version oder Position.',
      playerFilterButton:
        'Tippen Sie hier und suchen Sie einen Filter: Nation, Verein, Liga, Position oder Kartentyp.',
      userFilterPanel:
        "Wählen Sie den Zeitraum der Rangliste, etwa 'Wochenrang' oder 'Gesamtrang'. Sie können auch nach Lieblingsverein oder Nation filtern.",
      avatarRankBadge: 'Das farbige Dreieck zeigt den Rang, den der Benutzer jetzt gerade erhalten würde.',
      squadsSelector: 'Wählen Sie zwischen normalen Teams und Fantasy-Teams.',
      dailyPostTag:
        'Dieser Hashtag kennzeichnet besondere Beiträge, die als Best Post of the Day ausgezeichnet wurden.',
    },
    playerDetails: {
      sharePlayerToSocialMediaButton:
        'Tippen Sie hier, um diesen Spieler in Ihrem bevorzugten sozialen Netzwerk zu teilen.',
      sendPlayerToKoviraUserButton: 'Hier senden Sie diesen Spieler an einen anderen Kovira-Benutzer.',
      playerPostsButton: 'Entdecken Sie alle Beiträge zu Ihrem Lieblingsspieler!',
      chemistryButton: 'Geben Sie der Spielerkarte hier einen Chemiestil und sehen Sie die neuen Werte.',
      compareButton: 'Vergleichen Sie hier zwei Spieler, um Ihr Team gezielt zusammenzustellen.',
      careerButton: 'Hier verfolgen Sie die Karriere des Spielers anhand seiner UT-Karten.',
      ratingsTab:
        "Unter 'Bewertungen' sehen Sie, wie gut der Spieler mit dem gewählten Chemiestil auf jeder Position ist.",
    },
    editor: {
      aiSticker:
        "Tippen Sie auf 'KI-Sticker' und wählen Sie einen Spieler. Die Kovira-KI macht aus seinem Bild einen Sticker.",
      nextButton: "Zufrieden? Tippen Sie auf 'Weiter', um Ihren Beitrag zu verfassen.",
      saveButton: "Mit 'Speichern' sichern Sie die aktuelle Ansicht in der Galerie Ihres Handys.",
      layersButton: 'Hier sehen Sie alle Ebenen und können sie ordnen, kopieren oder entfernen.',
      applyButton:
        "Mit 'Anwenden' wird aus Ihrer Arbeit ein fertiges Bild zum Posten. Spieler, Bilder und Formen können Sie danach nicht mehr bearbeiten.",
      historyBackButton: "Mit 'Rückgängig' kehren Sie zum zuvor angewendeten Bild zurück.",
      historyForwardButton: "Mit 'Wiederholen' gelangen Sie zum nächsten angewendeten Bild.",
      filterMenu: "Im 'Filtermenü' legen Sie Effekte über die aktuelle Ansicht.",
      playerComponent:
        "Tippen Sie doppelt auf den Spieler oder einmal auf 'Bearbeiten', um etwa Tempo, Verein oder Eventbild zu ändern.",
      replacePlayerButton:
        'Hier tauschen Sie den Spieler gegen einen anderen, in gleicher Größe und an gleicher Stelle. Praktisch für Vorlagen.',
      deleteLayerButton: "Mit 'Ebene löschen' entfernen Sie eine Ebene aus der Ansicht.",
      copyLayerButton: "Mit 'Ebene kopieren' duplizieren Sie eine Ebene in der Ansicht.",
      scaleLayer:
        'Skalieren und drehen Sie die Ebene mit zwei Fingern. Ziehen Sie an den weißen Punkten, um nur in eine Richtung zu skalieren.',
      resizeText: 'Ändern Sie die Textbreite mit dem weißen Rechteck am rechten Rand.',
      resizeSquad:
        'Ziehen Sie an den weißen Rechtecken oben und rechts, um die Größe Ihres Teams zu ändern.\nTipp: Auf hohen Bildern wirken Teams besser.',
      resizeAllPlayersButton: "Mit 'Alle anpassen' erhalten alle Spieler die Größe des gewählten.",
      textComponent:
        "Tippen Sie doppelt auf den Text, um ihn schnell zu ändern, oder unten im Menü auf 'Bearbeiten'.",
      extractPlayerMenu:
        "Mit 'Freistellen' entfernen Sie den Hintergrund Ihres Fotos. Das klappt bei Fotos von Personen.",
      filterImage:
        'Sie können jedes Bild mit einem Filter versehen. Probieren Sie es mit Hintergründen und Karten!',
      playerLightComponent:
        "Tippen Sie auf ein Element der Karte, etwa Position, Verein oder Foto, um es zu ändern. Mehr finden Sie im Menü 'Bearbeiten'.",
    },
    cardEditor: {
      cardSizeSelector: "Mit 'Kartengröße' wählen Sie zwischen der normalen und der kurzen Karte.",
      raritySelector: "Mit 'Seltenheit' wählen Sie einen beliebigen Kartentyp.",
      colorsFastEdit: 'Ändern Sie hier schnell die Farbe aller Kartentexte. Praktisch für eigene Karten.',
    },
    assets: {
      typeSelector: "Mit der 'Typauswahl' wählen Sie zwischen Bildern von Kovira und Bildern der Community.",
      searchInput: "Suchen Sie Bilder im 'Suchfeld' nach Namen, um schneller das Richtige zu finden.",
      addButton:
        'Hier laden Sie Ihr eigenes Bild zu Sorvani hoch, wo die ganze Community es nutzen kann. Uploads sind nicht anonym. Verstößt ein Bild oder sein Name gegen die Nutzungsbedingungen, kann es gelöscht und Ihr Konto gesperrt werden.',
    },
  },
};
