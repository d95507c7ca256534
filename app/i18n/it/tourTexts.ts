import type { tourTexts as english } from '../en/tourTexts';

export const tourTexts: typeof english = {
  copilot: {
    skip: 'Salta',
    next: 'Avanti',
    learnMore: 'Scopri di più',
    previous: 'Indietro',
    finish: 'Fine',
    seasonSelector: {
      preseason24Button:
        "Gioca d'anticipo! Questo pulsante apre l'anteprima della prossima stagione. Carte e valutazioni non sono ufficiali: i valori finali arrivano con l'uscita del gioco e alcuni trasferimenti potrebbero mancare. Hai visto un errore? Segnalacelo.",
    },
    feed: {
      feedSelector:
        "Ti diamo il benvenuto su Kovira! Scegli qui il tuo feed: 'Per te' con i post che consigliamo o 'Seguiti' con quelli di chi segui.",
      activityButton: 'Tocca qui per vedere le notifiche: Mi piace, commenti e tutto il resto.',
      chatButton: 'Dal pulsante della chat puoi inviare messaggi diretti agli altri utenti Kovira.',
      shareButton: 'Con questo pulsante condividi i post che ti piacciono sulla piattaforma che preferisci.',
      messageButton: 'Con questo pulsante invii i post direttamente ad altri utenti Kovira.',
      saveButton: 'Con questo pulsante salvi i post nella galleria del tuo dispositivo.',
    },
    profile: {
      avatar:
        "Questa è la foto dell'account. Scala la classifica e otterrai distintivi speciali, come l'oro settimanale o l'argento mensile.",
      likesCount: 'Qui vedi tutti i Mi piace ricevuti per post, commenti, squadre e carte.',
      inAppRank:
        "Il rank nell'app è un punteggio complessivo basato sui Mi piace ricevuti dagli altri utenti.",
      clubNation:
        'Scegli il club e la nazione del cuore per mostrare per chi tifi e trovare amici con gli stessi interessi.',
      followButton: "Tocca 'Segui' per vedere le novità di questo utente nel tuo feed.",
      directMessageButton: "Usa questo pulsante per chattare direttamente con l'utente.",
      editProfileButton:
        "Tocca 'Modifica profilo' per parlare di te. Un profilo completo porta più Mi piace e contatti.",
      profilePostsTab: "In questa scheda trovi tutti i post pubblicati dall'utente.",
      userCardsTab:
        "In questa scheda trovi tutte le splendide carte personali che l'account ha ricevuto in premio.",
      fantasySquadTabs: "Qui trovi tutte le squadre fantasy dell'utente.",
      likedPostsTab: "In questa scheda vedi tutti i post che sono piaciuti all'utente.",
      allUserSquadsTab: "In questa scheda scopri tutte le squadre dell'utente.",
      hallOfFameTab: "La 'Hall of Fame' mostra tutti i fantastici traguardi raggiunti dall'utente nell'app.",
    },
    squads: {
      tabSelector:
        'Qui passi dalle squadre normali, create con qualsiasi carta del gioco, alle squadre fantasy.',
    },
    squadDetails: {
      squadInfoTab:
        'Qui vedi prezzo totale, valutazione e chimica della squadra, secondo le regole di Ultimate Team.',
      fantasySquadInfoTab:
        'Qui vedi il prezzo totale della squadra, le monete rimaste per nuovi giocatori e la chimica.',
      squadFormationSelector: 'Scegli qui il modulo della squadra.',
      shareSquadButton:
        'Ti piace questa squadra? Condividila sui social o inviala a un utente Kovira in un messaggio diretto.',
      copySquadButton: 'Consiglio: se ti piace la squadra di un altro utente, puoi copiarla e salvarla.',
      packsButton: 'Tocca qui per vedere tutti i pacchetti giocatori ricevuti, con premi entusiasmanti.',
      chemistryVersionSelector:
        'Scegli come calcolare la chimica: con il modello in uso da FUT23 o con quello precedente a linee colorate.',
    },
    search: {
      tabSelector: 'Scegli cosa cercare: giocatori, utenti Kovira, squadre Kovira o tag.',
      seasonSelectorButton: 'Tocca qui per scegliere la stagione in cui cercare.',
      playerView: 'Scegli come vedere le carte dei giocatori: intere, piccole o in elenco.',
      playerFilterPanel: 'Qui ordini i giocatori e li filtri per prezzo, valutazione, versione o posizione.',
      playerFilterButton:
        'Tocca qui e digita per trovare un filtro: nazione, club, campionato, posizione o tipo di carta.',
      userFilterPanel:
        "Scegli il periodo della classifica, come 'Classifica settimanale' o 'Classifica di sempre'. Puoi anche filtrare gli utenti per club o nazione del cuore.",
      avatarRankBadge: "Il triangolo colorato indica il rank che l'utente otterrebbe in questo momento.",
      squadsSelector: 'Scegli tra squadre normali e squadre fantasy.',
      dailyPostTag: 'Questo tag indica i post speciali premiati come miglior post del giorno.',
    },
    playerDetails: {
      sharePlayerToSocialMediaButton:
        'Tocca il pulsante per condividere il giocatore sul tuo social preferito.',
      sendPlayerToKoviraUserButton: 'Usa questo pulsante per inviare il giocatore a un altro utente Kovira.',
      playerPostsButton: 'Esplora tutti i post dedicati al tuo giocatore preferito!',
      chemistryButton: 'Tocca qui per applicare uno stile chimico alla carta e vedere i valori aggiornati.',
      compareButton: 'Usa questo pulsante per confrontare due giocatori e scegliere meglio chi schierare.',
      careerButton: 'Usa questo pulsante per ripercorrere la carriera del giocatore attraverso le carte UT.',
      ratingsTab:
        "Apri 'Valutazioni' per vedere quanto rende il giocatore in ogni posizione con lo stile chimico scelto.",
    },
    editor: {
      aiSticker:
        "Tocca 'Adesivo AI' e scegli un giocatore. Kovira AI trasformerà la sua immagine in un adesivo.",
      nextButton: "Ti piace il risultato? Tocca 'Avanti' per comporre il post.",
      saveButton: "Tocca 'Salva' per salvare la vista attuale nella galleria del telefono.",
      layersButton:
        'Qui vedi tutti i livelli e li gestisci con facilità: puoi riordinarli, copiarli o rimuoverli.',
      applyButton:
        "Tocca 'Applicare' per creare un'immagine pronta da postare. Dopo non potrai più modificarne giocatori, immagini e forme.",
      historyBackButton: "Questo pulsante ti riporta all'immagine applicata in precedenza.",
      historyForwardButton: "Passa all'immagine applicata successiva con il pulsante 'Ripeti'.",
      filterMenu: "Applica effetti alla vista attuale con il 'Menu filtri'.",
      playerComponent:
        "Tocca due volte il giocatore, o tocca 'Modificare', per cambiare velocità, club, immagine evento e altro.",
      replacePlayerButton:
        'Tocca qui per sostituire il giocatore mantenendo dimensioni e posizione. È comodo per i modelli.',
      deleteLayerButton: "Elimina un livello dalla vista con il pulsante 'Elimina livello'.",
      copyLayerButton: "Duplica un livello della vista con il pulsante 'Copia livello'.",
      scaleLayer:
        'Pizzica per ridimensionare il livello e ruota due dita per girarlo. Trascina i punti bianchi per ridimensionarlo in una sola direzione.',
      resizeText: 'Cambia la larghezza del testo con il rettangolo bianco sul bordo destro.',
      resizeSquad:
        'Trascina i rettangoli bianchi in alto e a destra per ridimensionare la squadra.\nConsiglio: le squadre rendono meglio su immagini verticali.',
      resizeAllPlayersButton:
        "Tocca 'Ridimensionare tutto' per dare a ogni giocatore le dimensioni di quello selezionato.",
      textComponent: "Tocca due volte il testo per cambiarlo al volo, o usa 'Modificare' nel menu in basso.",
      extractPlayerMenu: "Tocca 'Estrai giocatore' per rimuovere lo sfondo. Funziona con le foto di persone.",
      filterImage: 'Puoi applicare un filtro a ogni immagine. Provalo su sfondi e carte!',
      playerLightComponent:
        "Tocca un elemento della carta, come posizione, club o foto, per cambiarlo. Trovi altro nel menu 'Modificare'.",
    },
    cardEditor: {
      cardSizeSelector: "Scegli tra la carta normale e quella corta con il pulsante 'Formato carta'.",
      raritySelector: "Scegli qualsiasi tipo di carta con il pulsante 'Rarità'.",
      colorsFastEdit:
        'Cambia in un attimo il colore di tutto il testo della carta. Utile per creare carte personalizzate.',
    },
    assets: {
      typeSelector:
        "Con il 'Selettore tipo' scegli tra le immagini di Kovira e quelle caricate dalla community.",
      searchInput: "Cerca le immagini per nome nel 'Campo di ricerca' e trova prima ciò che ti serve.",
      addButton:
        "Tocca qui per caricare una tua immagine su Sorvani, a disposizione di tutta la community. I caricamenti non sono anonimi. Se un'immagine o il suo nome viola i Termini di servizio, può essere eliminata e il tuo account sospeso.",
    },
  },
};
