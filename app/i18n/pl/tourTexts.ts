import type { tourTexts as english } from '../en/tourTexts';

export const tourTexts: typeof english = {
  copilot: {
    skip: 'Pomiń',
    next: 'Dalej',
    learnMore: 'Więcej',
    previous: 'Wstecz',
    finish: 'Zakończ',
    seasonSelector: {
      preseason24Button:
        'Zacznij przed innymi! Ten przycisk otwiera zapowiedź nadchodzącego sezonu. Karty i oceny są nieoficjalne: ostateczne statystyki pojawią się z premierą gry, a niektórych transferów może brakować. Widzisz błąd? Zgłoś go nam.',
    },
    feed: {
      feedSelector:
        "Witaj w Kovira! Tu wybierasz kanał: polecane posty w 'Dla Ciebie' albo własny wybór w 'Obserwowani'.",
      activityButton:
        'Dotknij, aby zobaczyć powiadomienia: polubienia, komentarze i wszystko, co się u Ciebie dzieje.',
      chatButton:
        'Przycisk czatu otwiera ekran, na którym napiszesz prywatnie do innych użytkowników Kovira.',
      shareButton: 'Ten przycisk pozwala udostępniać posty, które lubisz, na dowolnej platformie.',
      messageButton: 'Ten przycisk pozwala wysyłać posty bezpośrednio do innych użytkowników Kovira.',
      saveButton: 'Ten przycisk zapisuje posty w galerii Twojego urządzenia.',
    },
    profile: {
      avatar:
        'To zdjęcie konta. Pnij się w górę rankingu, a zdobędziesz specjalne odznaki, np. złoto tygodnia lub srebro miesiąca.',
      likesCount: 'Tu widzisz wszystkie polubienia postów, komentarzy, drużyn i kart użytkownika.',
      inAppRank: 'Ranga w aplikacji to ogólny wynik oparty na polubieniach od innych użytkowników.',
      clubNation:
        'Wybierz ulubiony klub i reprezentację, aby pokazać, komu kibicujesz, i znaleźć znajomych o tych samych zainteresowaniach.',
      followButton: 'Dotknij „Obserwuj”, aby widzieć nowości tego użytkownika w swoim kanale.',
      directMessageButton: 'Użyj tego przycisku, aby napisać bezpośrednio do tego użytkownika.',
      editProfileButton:
        'Dotknij „Edytuj profil” i opowiedz o sobie. Pełny profil to więcej polubień i znajomości.',
      profilePostsTab: 'W tej zakładce znajdziesz wszystkie posty tego użytkownika.',
      userCardsTab: 'W tej zakładce obejrzysz świetne osobiste karty, które to konto otrzymało w nagrodę.',
      fantasySquadTabs: 'Tu znajdziesz wszystkie drużyny fantasy tego użytkownika.',
      likedPostsTab: 'W tej zakładce zobaczysz wszystkie posty, które polubił ten użytkownik.',
      allUserSquadsTab: 'W tej zakładce obejrzysz wszystkie drużyny tego użytkownika.',
      hallOfFameTab: 'Zakładka „Osiągnięcia” pokazuje wszystkie sukcesy tego użytkownika w aplikacji.',
    },
    squads: {
      tabSelector: 'Tu przełączasz się między zwykłymi drużynami z dowolnych kart gry a drużynami fantasy.',
    },
    squadDetails: {
      squadInfoTab: 'Tu widzisz łączną cenę, ocenę i chemię drużyny według zasad Ultimate Team.',
      fantasySquadInfoTab: 'Tu widzisz łączną cenę drużyny, monety na nowych zawodników i chemię.',
      squadFormationSelector: 'Tu wybierzesz formację drużyny.',
      shareSquadButton:
        'Ta drużyna to Twoja duma? Udostępnij ją w mediach społecznościowych lub wyślij użytkownikowi Kovira.',
      copySquadButton:
        'Wskazówka: jeśli podoba Ci się drużyna innego użytkownika, możesz ją skopiować i zapisać.',
      packsButton: 'Dotknij, aby zobaczyć wszystkie otrzymane pakiety zawodników z ekscytującymi nagrodami.',
      chemistryVersionSelector:
        'Wybierz, jak liczyć chemię: według modelu używanego od FUT23 czy starszego, z kolorowymi liniami.',
    },
    search: {
      tabSelector: 'Wybierz, czego szukasz: graczy, użytkowników Kovira, drużyn Kovira czy tagów.',
      seasonSelectorButton: 'Dotknij, aby wybrać sezon, w którym chcesz szukać.',
      playerView: 'Wybierz widok kart zawodników: całe karty, małe karty lub lista.',
      playerFilterPanel: 'Tu sortujesz zawodników i filtrujesz ich według ceny, oceny, wersji lub pozycji.',
      playerFilterButton:
        'Dotknij i zacznij pisać, aby znaleźć filtr: kraj, klub, ligę, pozycję lub typ karty.',
      userFilterPanel:
        'Wybierz okres rankingu, np. „Ranking tygodnia” lub „Ranking ogólny”. Użytkowników możesz też filtrować według ulubionego klubu lub kraju.',
      avatarRankBadge: 'Kolorowy trójkąt wskazuje rangę, którą użytkownik otrzymałby w tej chwili.',
      squadsSelector: 'Wybierz zwykłe drużyny lub drużyny fantasy.',
      dailyPostTag: 'Ten tag oznacza wyjątkowe posty, które zdobyły tytuł najlepszego posta dnia.',
    },
    playerDetails: {
      sharePlayerToSocialMediaButton:
        'Dotknij, aby udostępnić zawodnika w ulubionym serwisie społecznościowym.',
      sendPlayerToKoviraUserButton: 'Użyj tego przycisku, aby wysłać zawodnika innemu użytkownikowi Kovira.',
      playerPostsButton: 'Zobacz wszystkie posty o swoim ulubionym zawodniku!',
      chemistryButton: 'Dotknij, aby nadać karcie zawodnika styl chemiczny i zobaczyć nowe statystyki.',
      compareButton: 'Porównaj tu dwóch zawodników i świadomie dobierz skład drużyny.',
      careerButton: 'Użyj tego przycisku, aby prześledzić karierę zawodnika na kartach UT.',
      ratingsTab:
        'Otwórz „Oceny” i sprawdź, jak zawodnik radzi sobie na każdej pozycji z wybranym stylem chemicznym.',
    },
    editor: {
      aiSticker: 'Dotknij „Naklejka AI” i wybierz zawodnika. Kovira AI zamieni jego zdjęcie w naklejkę.',
      nextButton: 'Podoba Ci się efekt? Dotknij „Dalej”, aby przygotować post.',
      saveButton: 'Dotknij „Zapisz”, aby zapisać bieżący widok w galerii telefonu.',
      layersButton:
        'Tu widzisz wszystkie warstwy i łatwo nimi zarządzasz: możesz je przestawiać, kopiować i usuwać.',
      applyButton:
        'Dotknij „Zastosuj”, aby uzyskać obraz gotowy do publikacji. Pamiętaj, że potem nie zmienisz już jego zawodników, obrazów ani kształtów.',
      historyBackButton: 'Przycisk „Krok wstecz” przywraca poprzednio zastosowany obraz.',
      historyForwardButton: 'Przycisk „Krok naprzód” przywraca następny zastosowany obraz.',
      filterMenu: 'Dodawaj efekty do bieżącego widoku w „Menu filtrów”.',
      playerComponent:
        'Dotknij zawodnika dwa razy lub wybierz „Edytuj”, aby zmienić np. prędkość, klub lub zdjęcie z wydarzenia.',
      replacePlayerButton:
        'Dotknij, aby zamienić zawodnika na innego, w tym samym rozmiarze i miejscu. Przydaje się w szablonach.',
      deleteLayerButton: 'Usuń warstwę z widoku przyciskiem „Usuń Warstwę”.',
      copyLayerButton: 'Powiel warstwę przyciskiem „Kopiuj Warstwę”.',
      scaleLayer:
        'Skaluj i obracaj warstwę dwoma palcami. Przeciągaj białe kropki, aby skalować tylko w jednym kierunku.',
      resizeText: 'Zmieniaj szerokość tekstu białym prostokątem na prawej krawędzi.',
      resizeSquad:
        'Przeciągaj białe prostokąty u góry i po prawej, aby zmienić rozmiar drużyny.\nWskazówka: drużyny lepiej wyglądają na pionowych obrazach.',
      resizeAllPlayersButton: 'Dotknij „Jeden rozmiar”, aby nadać wszystkim zawodnikom rozmiar zaznaczonego.',
      textComponent: 'Dotknij tekstu dwa razy, aby szybko go zmienić, lub wybierz „Edytuj” w dolnym menu.',
      extractPlayerMenu: 'Dotknij „Wytnij gracza”, aby usunąć tło ze zdjęcia. Działa to na zdjęciach ludzi.',
      filterImage: 'Filtr możesz nałożyć na każdy obraz. Wypróbuj go na tłach i kartach!',
      playerLightComponent:
        "Dotknij dowolnego elementu karty, np. pozycji, klubu lub zdjęcia, aby go zmienić. Więcej znajdziesz w menu 'Edytuj'.",
    },
    cardEditor: {
      cardSizeSelector: 'Wybierz zwykłą lub krótką kartę przyciskiem „Rozmiar karty”.',
      raritySelector: 'Wybierz dowolny typ karty przyciskiem „Rzadkość”.',
      colorsFastEdit:
        'Tu szybko zmienisz kolor całego tekstu na karcie. Przydaje się przy tworzeniu własnych kart.',
    },
    assets: {
      typeSelector: 'Przełącznik „Wybór typu” pozwala wybrać obrazy od Kovira lub dodane przez społeczność.',
      searchInput:
        'Szukaj obrazów po nazwie w „Polu wyszukiwania”, a szybciej znajdziesz to, czego potrzebujesz.',
      addButton:
        'Dotknij, aby przesłać własny obraz do Sorvani, gdzie skorzysta z niego cała społeczność. Obrazy nie są dodawane anonimowo. Jeśli obraz lub jego nazwa narusza Regulamin, może zostać usunięty, a Twoje konto zawieszone.',
    },
  },
};
