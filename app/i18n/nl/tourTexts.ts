import type { tourTexts as english } from '../en/tourTexts';

export const tourTexts: typeof english = {
  copilot: {
    skip: 'Overslaan',
    next: 'Volgende',
    learnMore: 'Meer info',
    previous: 'Vorige',
    finish: 'Afronden',
    seasonSelector: {
      preseason24Button:
        'Neem een voorsprong! Deze knop opent een voorproefje van het komende seizoen. De kaarten en beoordelingen zijn niet officieel: de definitieve waarden komen met de game en sommige transfers ontbreken misschien nog. Foutje gezien? Meld het ons.',
    },
    feed: {
      feedSelector:
        "Welkom bij Kovira! Kies hier je feed: 'Voor jou' met de berichten die wij aanraden, of 'Volgend' met die van de mensen die je volgt.",
      activityButton: 'Tik hier voor je meldingen: likes, reacties en alles wat er verder gebeurt.',
      chatButton: 'Met de chatknop stuur je privéberichten naar andere Kovira-gebruikers.',
      shareButton: 'Deel hier berichten die je leuk vindt, op elk platform dat je wilt.',
      messageButton: 'Met deze knop deel je berichten rechtstreeks met andere Kovira-gebruikers.',
      saveButton: 'Met deze knop bewaar je berichten in de galerij van je apparaat.',
    },
    profile: {
      avatar:
        'Dit is de profielfoto. Stijg in rang en verdien er speciale badges voor, zoals goud van de week of zilver van de maand.',
      likesCount: 'Hier zie je alle likes voor berichten, reacties, teams en gebruikerskaarten.',
      inAppRank: 'De rang in de app is een totaalscore op basis van likes van andere gebruikers.',
      clubNation:
        'Kies je favoriete club en land om te laten zien voor wie je bent en om vrienden met dezelfde interesses te vinden.',
      followButton: "Tik op 'Volgen' om updates van deze gebruiker in je feed te zien.",
      directMessageButton: 'Met deze knop chat je rechtstreeks met deze gebruiker.',
      editProfileButton:
        "Tik op 'Profiel bewerken' en vertel over jezelf. Een volledig profiel levert meer likes en contacten op.",
      profilePostsTab: 'Op dit tabblad vind je alle berichten van deze gebruiker.',
      userCardsTab: 'Ontdek op dit tabblad de gave persoonlijke kaarten die dit account als beloning kreeg.',
      fantasySquadTabs: 'Hier vind je alle fantasieteams van deze gebruiker.',
      likedPostsTab: 'Op dit tabblad zie je alle berichten die deze gebruiker leuk vindt.',
      allUserSquadsTab: 'Ontdek op dit tabblad alle teams van deze gebruiker.',
      hallOfFameTab: "De 'Hall Of Fame' toont alle mooie prestaties van deze gebruiker in de app.",
    },
    squads: {
      tabSelector: 'Wissel hier tussen gewone teams, waarin elke kaart uit de game mag, en fantasieteams.',
    },
    squadDetails: {
      squadInfoTab:
        'Hier zie je de totale prijs, beoordeling en chemie van het team, volgens de regels van Ultimate Team.',
      fantasySquadInfoTab:
        'Hier zie je de totale prijs van het team, de munten die je over hebt voor nieuwe spelers en de chemie.',
      squadFormationSelector: 'Kies hier de formatie van het team.',
      shareSquadButton:
        "Trots op dit team? Met 'Team delen' zet je het op sociale media of stuur je het naar een Kovira-gebruiker.",
      copySquadButton:
        'Tip: vind je het team van een andere gebruiker leuk, dan kun je het kopiëren en bewaren.',
      packsButton: 'Tik hier om al je spelerspakketten met leuke beloningen te bekijken.',
      chemistryVersionSelector:
        'Kies hoe je chemie wordt berekend: volgens het systeem van FUT23 en later, of het oude met gekleurde lijnen.',
    },
    search: {
      tabSelector: 'Kies wat je zoekt: spelers, Kovira-gebruikers, Kovira-teams of tags.',
      seasonSelectorButton: 'Tik hier om het seizoen te kiezen waarin je wilt zoeken.',
      playerView: 'Kies hoe je de spelerskaarten ziet: groot, klein of in een lijst.',
      playerFilterPanel: 'Hier sorteer je de spelers en filter je op prijs, beoordeling, versie of positie.',
      playerFilterButton:
        'Tik hier en typ om een filter te vinden: een land, club, competitie, positie of kaarttype.',
      userFilterPanel:
        "Kies de periode van de ranglijst, zoals 'Weekrang' of 'Totale rang'. Je kunt gebruikers ook filteren op favoriete club of land.",
      avatarRankBadge: 'De gekleurde driehoek toont de rang die de gebruiker op dit moment zou krijgen.',
      squadsSelector: 'Kies tussen gewone teams en fantasieteams.',
      dailyPostTag:
        'Deze tag staat bij bijzondere berichten die zijn uitgeroepen tot beste bericht van de dag.',
    },
    playerDetails: {
      sharePlayerToSocialMediaButton: 'Tik hier om deze speler op je favoriete sociale media te delen.',
      sendPlayerToKoviraUserButton: 'Met deze knop stuur je deze speler naar een andere Kovira-gebruiker.',
      playerPostsButton: 'Bekijk alle berichten over je favoriete speler!',
      chemistryButton: 'Tik hier om de spelerskaart een chemiestijl te geven en de nieuwe waarden te zien.',
      compareButton: 'Vergelijk hier twee spelers, zodat je je team goed kunt samenstellen.',
      careerButton: 'Met deze knop bekijk je de carrière van de speler aan de hand van zijn UT-kaarten.',
      ratingsTab:
        "Open 'Beoordelingen' om te zien hoe goed de speler op elke positie is, met de chemiestijl die je hebt gekozen.",
    },
    editor: {
      aiSticker:
        "Tik op 'AI Sticker' en kies een speler. Kovira AI maakt van de spelersfoto een sticker voor je.",
      nextButton: "Tevreden? Tik op 'Volgende' om je bericht op te stellen.",
      saveButton: "Met 'Opslaan' bewaar je de huidige weergave in de galerij van je telefoon.",
      layersButton:
        'Hier zie je alle lagen en beheer je ze eenvoudig: wijzig de volgorde, kopieer of verwijder ze.',
      applyButton:
        "Tik op 'Toepassen' om van je werk een afbeelding te maken die je kunt plaatsen. Daarna kun je de spelers, afbeeldingen en vormen niet meer bewerken.",
      historyBackButton: "Ga met 'Stap terug' naar de vorige toegepaste afbeelding.",
      historyForwardButton: "Ga met 'Stap vooruit' naar de volgende toegepaste afbeelding.",
      filterMenu: "Voeg met het 'Filtermenu' effecten toe aan de huidige weergave.",
      playerComponent:
        "Dubbeltik op de speler of tik op 'Bewerken' om bijvoorbeeld snelheid, club of eventfoto te wijzigen.",
      replacePlayerButton:
        'Tik hier om deze speler te ruilen voor een andere, even groot en op dezelfde plek. Handig voor sjablonen.',
      deleteLayerButton: "Haal met 'Laag verwijderen' een laag uit de weergave.",
      copyLayerButton: "Maak met 'Laag kopiëren' een kopie van een laag.",
      scaleLayer:
        'Schaal en draai de laag met twee vingers. Sleep de witte stippen om in één richting te schalen.',
      resizeText: 'Wijzig de breedte van de tekst met de witte rechthoek aan de rechterrand.',
      resizeSquad:
        'Sleep de witte rechthoeken boven en rechts om de grootte van je team te wijzigen.\nTip: teams komen beter uit op staande afbeeldingen.',
      resizeAllPlayersButton:
        "Tik op 'Alles schalen' om alle spelers even groot te maken als de gekozen speler.",
      textComponent:
        "Dubbeltik op de tekst om die snel te wijzigen of gebruik 'Bewerken' in het menu onderaan.",
      extractPlayerMenu:
        "Tik op 'Uitknippen' om de achtergrond van je foto te verwijderen. Dit werkt bij foto's van mensen.",
      filterImage:
        'Je kunt op elke afbeelding een filter zetten. Probeer het op je achtergronden en kaarten!',
      playerLightComponent:
        "Tik op een onderdeel van de kaart, zoals de positie, club of foto, om het te wijzigen. Meer vind je in het menu 'Bewerken'.",
    },
    cardEditor: {
      cardSizeSelector: "Kies met 'Kaartgrootte' tussen de gewone en de korte kaart.",
      raritySelector: "Kies met 'Zeldzaamheid' elk kaarttype dat je wilt.",
      colorsFastEdit: 'Wijzig snel de kleur van alle tekst op de kaart. Handig als je eigen kaarten maakt.',
    },
    assets: {
      typeSelector: "Kies met de 'Typekiezer' tussen afbeeldingen van Kovira en uploads van de community.",
      searchInput: "Zoek in het 'Zoekveld' afbeeldingen op naam en vind sneller wat je nodig hebt.",
      addButton:
        'Tik hier om je eigen afbeelding naar Sorvani te uploaden, waar de hele community die kan gebruiken. Uploads zijn niet anoniem. Als een afbeelding of de naam de Gebruiksvoorwaarden schendt, kan die worden verwijderd en je account worden geschorst.',
    },
  },
};
