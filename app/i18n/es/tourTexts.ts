/*
 * Gives the guided tour its Spanish wording, with the control labels and the per-area explanations
 * in the same tree as the English texts. The English constant is imported only for its type, under
 * the name english because the constant exported here is also called tourTexts. The import is
 * erased on compilation, so the English strings are not pulled in by it and cannot serve as a
 * fallback at runtime. The Spanish language object spreads this constant at its top level, which
 * is why everything stays under the single key copilot: a second key beside it would land among
 * the shared texts.
 */
import type { tourTexts as english } from '../en/tourTexts';

/**
 * The annotation checks keys in both directions: a missing key is an error, and so is an extra
 * one, because this is an object literal. It cannot check meaning, so a sentence left in English
 * would still compile. Names in single quotes are ordinary text, not references to button labels.
 * For example, copilot.next and the name quoted in editor.nextButton are both 'Siguiente' but are
 * separate literals, and 'Editar' is repeated in three editor texts; a renamed button means
 * searching for its name here. Several profile texts say "esta pestaña" instead of naming the tab,
 * so they do not depend on its label.
 */
export const tourTexts: typeof english = {
  copilot: {
    skip: 'Omitir',
    next: 'Siguiente',
    learnMore: 'Saber más',
    previous: 'Anterior',
    finish: 'Finalizar',
    seasonSelector: {
      preseason24Button:
        '¡Toma ventaja! Este botón abre un avance de la próxima temporada. Sus cartas y valoraciones no son oficiales: las estadísticas definitivas llegarán con el lanzamiento del juego y pueden faltar fichajes. ¿Has visto un error? Avísanos.',
    },
    feed: {
      feedSelector:
        "¡Te damos la bienvenida a Kovira! Elige aquí tu feed: 'Para ti', con las publicaciones que recomendamos, o 'Siguiendo', con las de quienes sigues.",
      activityButton:
        'Toca aquí para ver tus notificaciones: likes, comentarios y todo lo que pasa a tu alrededor.',
      chatButton: 'El botón de chat abre la pantalla de mensajes directos con otros usuarios de Kovira.',
      shareButton: 'Con este botón compartes las publicaciones que te gustan en la plataforma que prefieras.',
      messageButton: 'Con este botón envías publicaciones directamente a otros usuarios de Kovira.',
      saveButton: 'Con este botón guardas las publicaciones en la galería de tu dispositivo.',
    },
    profile: {
      avatar:
        'Esta es la foto de la cuenta. Sube en la clasificación y lucirás insignias especiales, como el oro semanal o la plata mensual.',
      likesCount:
        'Aquí ves todos los likes recibidos por publicaciones, comentarios, equipos y cartas de usuario.',
      inAppRank: 'El rango en la app es una puntuación general basada en los likes de otros usuarios.',
      clubNation:
        'Elige tu club y tu país favoritos para mostrar a quién apoyas y encontrar amigos con los mismos intereses.',
      followButton: "Toca 'Seguir' para ver las novedades de este usuario en tu feed.",
      directMessageButton: 'Usa este botón para chatear directamente con este usuario.',
      editProfileButton:
        "Toca 'Editar perfil' para presentarte. Un perfil completo te trae más likes y contactos.",
      profilePostsTab: 'En esta pestaña están todas las publicaciones de este usuario.',
      userCardsTab:
        'Explora en esta pestaña las geniales cartas personales que esta cuenta ha recibido como recompensa.',
      fantasySquadTabs: 'Aquí están todos los equipos de fantasía del usuario.',
      likedPostsTab: 'En esta pestaña ves todas las publicaciones que le han gustado a este usuario.',
      allUserSquadsTab: 'Descubre en esta pestaña todos los equipos de este usuario.',
      hallOfFameTab: "El 'Salón de la Fama' muestra todos los increíbles logros de este usuario en la app.",
    },
    squads: {
      tabSelector:
        'Cambia aquí entre los equipos normales, que creas con cualquier carta del juego, y los equipos de fantasía.',
    },
    squadDetails: {
      squadInfoTab:
        'Aquí ves el precio total, la puntuación y la química del equipo, según las reglas de Ultimate Team del juego.',
      fantasySquadInfoTab:
        'Aquí ves el precio total del equipo, las monedas que te quedan para fichar y la química.',
      squadFormationSelector: 'Elige aquí la formación del equipo.',
      shareSquadButton:
        "¿Quieres presumir de equipo? Toca 'Compartir equipo' para mostrarlo en redes sociales o enviarlo por mensaje directo a un usuario de Kovira.",
      copySquadButton: 'Consejo: si te gusta el equipo de otro usuario, puedes copiarlo y guardarlo.',
      packsButton:
        'Toca aquí para ver todos los packs de jugadores que has recibido, con recompensas emocionantes.',
      chemistryVersionSelector:
        'Elige cómo se calcula tu química: con el modelo usado desde FUT23 o con el anterior, de enlaces de colores.',
    },
    search: {
      tabSelector: 'Elige qué buscas: jugadores, usuarios de Kovira, equipos de Kovira o etiquetas.',
      seasonSelectorButton: 'Toca aquí para elegir la temporada en la que quieres buscar.',
      playerView: 'Elige cómo ver las cartas de los jugadores: completas, pequeñas o en lista.',
      playerFilterPanel:
        'Aquí ordenas a los jugadores y los filtras por precio, valoración, versión o posición.',
      playerFilterButton:
        'Toca aquí y empieza a escribir para encontrar cualquier filtro: país, club, liga, posición o tipo de carta.',
      userFilterPanel:
        "Elige el periodo de la clasificación, como 'Ranking semanal' o 'Ranking histórico'. También puedes filtrar a los usuarios por su club o país favorito.",
      avatarRankBadge: 'El triángulo de color indica el rango que el usuario obtendría ahora mismo.',
      squadsSelector: 'Elige entre equipos normales y equipos de fantasía.',
      dailyPostTag:
        'Esta etiqueta señala las publicaciones especiales premiadas como mejor publicación del día.',
    },
    playerDetails: {
      sharePlayerToSocialMediaButton: 'Toca el botón para compartir este jugador en tu red social favorita.',
      sendPlayerToKoviraUserButton: 'Usa este botón para enviar este jugador a otro usuario de Kovira.',
      playerPostsButton: '¡Explora todas las publicaciones dedicadas a tu jugador favorito!',
      chemistryButton:
        'Toca aquí para aplicar un estilo de química a la carta y ver las estadísticas actualizadas.',
      compareButton:
        'Usa este botón para comparar dos jugadores y decidir mejor a quién incluir en tu equipo.',
      careerButton: 'Usa este botón para recorrer la carrera del jugador a través de sus cartas de UT.',
      ratingsTab:
        "Abre 'Calificaciones' para ver cómo rinde el jugador en cada posición con el estilo de química que has elegido.",
    },
    editor: {
      aiSticker: "Toca 'Sticker IA' y elige un jugador. La IA de Kovira convertirá su imagen en un sticker.",
      nextButton: "¿Te gusta el resultado? Toca 'Siguiente' para redactar tu publicación.",
      saveButton: "Toca 'Guardar' para guardar la vista actual en la galería de tu teléfono.",
      layersButton:
        'Aquí ves todas las capas y las gestionas fácilmente: cambia su orden, cópialas o elimínalas.',
      applyButton:
        "Toca 'Aplicar' para convertir lo que ves en una imagen lista para publicar. Ten en cuenta que después ya no podrás editar sus jugadores, imágenes y formas.",
      historyBackButton: 'Este botón te devuelve a la imagen aplicada anteriormente.',
      historyForwardButton: "Pasa a la siguiente imagen aplicada con el botón 'Adelante'.",
      filterMenu: "Aplica efectos a la vista actual con el 'Menú de filtros'.",
      playerComponent:
        "Toca dos veces al jugador, o toca 'Editar', para cambiar detalles como el ritmo, el club o la imagen del evento.",
      replacePlayerButton:
        'Toca aquí para cambiar este jugador por otro, con el mismo tamaño y en el mismo sitio. Te vendrá bien para las plantillas.',
      deleteLayerButton: "Quita una capa de la vista con el botón 'Eliminar capa'.",
      copyLayerButton: "Duplica una capa de la vista con el botón 'Copiar capa'.",
      scaleLayer:
        'Pellizca para cambiar el tamaño de la capa y gira dos dedos para rotarla. Arrastra los puntos blancos para estirarla en una sola dirección.',
      resizeText: 'Cambia el ancho del texto con el rectángulo blanco del borde derecho.',
      resizeSquad:
        'Arrastra los rectángulos blancos de los bordes superior y derecho para cambiar el tamaño de tu equipo.\nConsejo: los equipos quedan mejor en imágenes verticales.',
      resizeAllPlayersButton:
        "Toca 'Igualar todos' para dar a todos los jugadores el tamaño del que has seleccionado.",
      textComponent: "Toca dos veces el texto para editarlo rápidamente o usa 'Editar' en el menú inferior.",
      extractPlayerMenu:
        "Toca 'Extraer jugador' para quitar el fondo de tu foto. Funciona con fotos de personas.",
      filterImage: 'Puedes poner un filtro a cualquier imagen. ¡Pruébalo en tus fondos y cartas!',
      playerLightComponent:
        "Toca cualquier elemento de la carta, como la posición, el club o la foto, para cambiarlo. Encontrarás más en el menú 'Editar'.",
    },
    cardEditor: {
      cardSizeSelector: "Elige entre la carta normal y la corta con el botón 'Tamaño'.",
      raritySelector: "Elige cualquier tipo de carta con el botón 'Rareza'.",
      colorsFastEdit:
        'Cambia rápidamente el color de todo el texto de la carta. Útil para crear cartas personalizadas.',
    },
    assets: {
      typeSelector:
        "Elige con el 'Selector de tipo' entre las imágenes de Kovira y las que sube la comunidad.",
      searchInput:
        "Busca imágenes por su nombre en el 'Campo de búsqueda' y encuentra antes lo que necesitas.",
      addButton:
        'Toca aquí para subir tu propia imagen a Sorvani, donde podrá usarla toda la comunidad. Las subidas no son anónimas. Si una imagen o su nombre incumple los Términos del servicio, podrá ser eliminada y tu cuenta, suspendida.',
    },
  },
};
