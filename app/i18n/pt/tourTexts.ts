import type { tourTexts as english } from '../en/tourTexts';

export const tourTexts: typeof english = {
  copilot: {
    skip: 'Pular',
    next: 'Próximo',
    learnMore: 'Saiba mais',
    previous: 'Voltar',
    finish: 'Concluir',
    seasonSelector: {
      preseason24Button:
        'Saia na frente! Este botão abre uma prévia da próxima temporada. As cartas e avaliações não são oficiais: os números finais chegam com o lançamento do jogo, e podem faltar transferências. Achou um erro? Avise a gente.',
    },
    feed: {
      feedSelector:
        "Bem-vindo ao Kovira! Escolha aqui seu feed: 'Para você', com as postagens que recomendamos, ou 'Seguindo', com as de quem você segue.",
      activityButton: 'Toque aqui para ver suas notificações: curtidas, comentários e tudo mais.',
      chatButton: 'O botão de chat abre a tela de mensagens diretas com outros usuários do Kovira.',
      shareButton: 'Com este botão você compartilha as postagens de que gosta na plataforma que preferir.',
      messageButton: 'Com este botão você envia postagens diretamente a outros usuários do Kovira.',
      saveButton: 'Com este botão você salva as postagens na galeria do seu aparelho.',
    },
    profile: {
      avatar:
        'Esta é a foto da conta. Suba na classificação e ganhe emblemas especiais, como ouro semanal ou prata mensal.',
      likesCount: 'Aqui você vê todas as curtidas recebidas em postagens, comentários, equipes e cartas.',
      inAppRank: 'A classificação no app é uma pontuação geral baseada nas curtidas de outros usuários.',
      clubNation:
        'Escolha seu clube e seu país favoritos para mostrar para quem você torce e encontrar amigos com os mesmos interesses.',
      followButton: "Toque em 'Seguir' para acompanhar as novidades deste usuário no seu feed.",
      directMessageButton: 'Use este botão para conversar diretamente com este usuário.',
      editProfileButton:
        "Toque em 'Editar perfil' para falar de você. Um perfil completo traz mais curtidas e contatos.",
      profilePostsTab: 'Veja nesta aba todas as publicações deste usuário.',
      userCardsTab: 'Explore nesta aba as cartas pessoais incríveis que esta conta ganhou como recompensa.',
      fantasySquadTabs: 'Aqui estão todas as equipes de fantasia do usuário.',
      likedPostsTab: 'Veja nesta aba todas as publicações que este usuário curtiu.',
      allUserSquadsTab: 'Descubra nesta aba todas as equipes deste usuário.',
      hallOfFameTab: "O 'Hall da Fama' mostra todas as conquistas incríveis deste usuário no app.",
    },
    squads: {
      tabSelector:
        'Alterne aqui entre equipes normais, montadas com qualquer carta do jogo, e equipes de fantasia.',
    },
    squadDetails: {
      squadInfoTab:
        'Aqui você vê o preço total, a avaliação e a química da equipe, pelas regras do Ultimate Team.',
      fantasySquadInfoTab:
        'Aqui você vê o preço total da equipe, as moedas restantes para reforços e a química.',
      squadFormationSelector: 'Escolha aqui a formação da equipe.',
      shareSquadButton:
        'Gostou da equipe? Compartilhe nas redes ou envie por mensagem direta a um usuário do Kovira.',
      copySquadButton: 'Dica: se você gostar da equipe de outro usuário, pode copiá-la e salvá-la.',
      packsButton:
        'Toque aqui para ver todos os pacotes de jogadores que você recebeu, com ótimas recompensas.',
      chemistryVersionSelector:
        'Escolha como calcular a química: pelo modelo usado desde o FUT23 ou pelo antigo, com linhas coloridas.',
    },
    search: {
      tabSelector: 'Escolha o que procurar: jogadores, usuários do Kovira, equipes ou tags.',
      seasonSelectorButton: 'Toque aqui para escolher a temporada da sua pesquisa.',
      playerView: 'Escolha como ver as cartas dos jogadores: inteiras, pequenas ou em lista.',
      playerFilterPanel: 'Aqui você ordena os jogadores e filtra por preço, avaliação, versão ou posição.',
      playerFilterButton:
        'Toque aqui e digite para achar um filtro: país, clube, liga, posição ou tipo de carta.',
      userFilterPanel:
        "Escolha o período da classificação, como 'Classificação semanal' ou 'Classificação geral'. Você também pode filtrar usuários por clube ou país favorito.",
      avatarRankBadge: 'O triângulo colorido indica a classificação que o usuário teria neste momento.',
      squadsSelector: 'Escolha entre equipes normais e equipes de fantasia.',
      dailyPostTag: 'Esta tag marca as postagens especiais que ganham o prêmio de Melhor Postagem do Dia.',
    },
    playerDetails: {
      sharePlayerToSocialMediaButton:
        'Toque no botão para compartilhar o jogador na sua rede social favorita.',
      sendPlayerToKoviraUserButton: 'Use este botão para enviar o jogador a outro usuário do Kovira.',
      playerPostsButton: 'Explore todas as postagens sobre seu jogador favorito!',
      chemistryButton: 'Toque aqui para aplicar um estilo de química à carta e ver os atributos atualizados.',
      compareButton: 'Use este botão para comparar dois jogadores e escolher melhor quem entra na equipe.',
      careerButton: 'Use este botão para explorar a carreira do jogador nas cartas do UT.',
      ratingsTab:
        "Abra 'Avaliações' para ver como o jogador rende em cada posição com o estilo de química escolhido.",
    },
    editor: {
      aiSticker:
        "Toque em 'Adesivo IA' e escolha um jogador. A IA do Kovira transforma a imagem dele em adesivo.",
      nextButton: "Gostou do resultado? Toque em 'Próximo' para criar sua postagem.",
      saveButton: "Toque em 'Salvar' para guardar a imagem atual na galeria do celular.",
      layersButton: 'Veja todas as camadas e organize-as com facilidade: mude a ordem, copie ou remova.',
      applyButton:
        "Toque em 'Aplicar' para gerar uma imagem pronta para postar. Depois, não dá mais para editar jogadores, imagens e formas.",
      historyBackButton: "Volte à imagem aplicada anteriormente com o botão 'Voltar no histórico'.",
      historyForwardButton: "Vá para a próxima imagem aplicada com o botão 'Avançar no histórico'.",
      filterMenu: "Aplique efeitos à imagem atual com o 'Menu de filtros'.",
      playerComponent:
        "Toque duas vezes no jogador, ou em 'Editar', para mudar velocidade, clube, imagem do evento e mais.",
      replacePlayerButton:
        'Toque aqui para trocar o jogador por outro, no mesmo tamanho e lugar. É ótimo para modelos.',
      deleteLayerButton: "Remova uma camada da imagem com o botão 'Excluir camada'.",
      copyLayerButton: "Duplique uma camada da imagem com o botão 'Copiar camada'.",
      scaleLayer:
        'Use dois dedos para redimensionar e girar a camada. Arraste os pontos brancos para esticá-la em uma só direção.',
      resizeText: 'Mude a largura do texto com o retângulo branco da borda direita.',
      resizeSquad:
        'Arraste os retângulos brancos de cima e da direita para redimensionar a equipe.\nDica: equipes ficam melhores em imagens verticais.',
      resizeAllPlayersButton:
        "Toque em 'Ajustar todos' para deixar todos os jogadores do tamanho do selecionado.",
      textComponent: "Toque duas vezes no texto para editá-lo rapidamente, ou use 'Editar' no menu inferior.",
      extractPlayerMenu: "Toque em 'Extrair jogador' para remover o fundo. Funciona com fotos de pessoas.",
      filterImage: 'Você pode pôr filtro em qualquer imagem. Teste nos fundos e nas cartas!',
      playerLightComponent:
        "Toque em um elemento da carta, como posição, clube ou foto, para mudá-lo. Há mais no menu 'Editar'.",
    },
    cardEditor: {
      cardSizeSelector: "Escolha entre a carta normal e a curta com o botão 'Tamanho'.",
      raritySelector: "Escolha qualquer tipo de carta com o botão 'Raridade'.",
      colorsFastEdit:
        'Mude rapidamente a cor de todo o texto da carta. Útil para criar cartas personalizadas.',
    },
    assets: {
      typeSelector:
        "Escolha com o 'Seletor de tipo' entre imagens do Kovira e imagens enviadas pela comunidade.",
      searchInput: "Procure imagens pelo nome no 'Campo de pesquisa' e ache mais rápido o que precisa.",
      addButton:
        'Toque aqui para enviar sua imagem ao Sorvani, onde toda a comunidade pode usá-la. O upload não é anônimo. Se a imagem ou seu nome violar os Termos de Serviço, ela poderá ser excluída e sua conta, suspensa.',
    },
  },
};
