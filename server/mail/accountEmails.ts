import type { LanguageTag } from '../../app/i18n/languageTags.ts';
import type { EmailContent } from './StoredEmails.ts';

export type Purpose = 'verify' | 'reset';

/** The subject is also the label of the link. */
type Texts = Record<Purpose, [subject: string, text: string]> & { notYou: string };

const english: Texts = {
  verify: ['Verify your email address', 'Open the link to confirm that this address is yours.'],
  reset: ['Choose a new password', 'Open the link within an hour to choose a new Kovira password.'],
  notYou: "If you didn't ask for this, you can ignore this email.",
};

const languages = new Map<string, Texts>(
  Object.entries({
    en: english,
    de: {
      verify: [
        'E-Mail-Adresse bestätigen',
        'Folgen Sie dem Link, um zu bestätigen, dass diese Adresse Ihnen gehört.',
      ],
      reset: [
        'Neues Passwort wählen',
        'Folgen Sie dem Link innerhalb einer Stunde, um ein neues Kovira-Passwort zu wählen.',
      ],
      notYou: 'Wenn Sie das nicht angefordert haben, können Sie diese E-Mail ignorieren.',
    },
    es: {
      verify: [
        'Verifica tu correo electrónico',
        'Sigue el enlace para confirmar que esta dirección es tuya.',
      ],
      reset: [
        'Elige una nueva contraseña',
        'Sigue el enlace antes de una hora para elegir una nueva contraseña de Kovira.',
      ],
      notYou: 'Si no lo has pedido, puedes ignorar este correo.',
    },
    fr: {
      verify: [
        'Confirmez votre adresse e-mail',
        'Suivez le lien pour confirmer que cette adresse est la vôtre.',
      ],
      reset: [
        'Choisissez un nouveau mot de passe',
        "Suivez le lien dans l'heure pour choisir un nouveau mot de passe Kovira.",
      ],
      notYou: "Si vous n'avez rien demandé, vous pouvez ignorer cet e-mail.",
    },
    it: {
      verify: ['Verifica il tuo indirizzo email', 'Segui il link per confermare che questo indirizzo è tuo.'],
      reset: [
        'Scegli una nuova password',
        "Segui il link entro un'ora per scegliere una nuova password di Kovira.",
      ],
      notYou: "Se non l'hai richiesto, puoi ignorare questa email.",
    },
    nl: {
      verify: ['Bevestig je e-mailadres', 'Volg de link om te bevestigen dat dit adres van jou is.'],
      reset: [
        'Kies een nieuw wachtwoord',
        'Volg de link binnen een uur om een nieuw Kovira-wachtwoord te kiezen.',
      ],
      notYou: 'Heb je hier niet om gevraagd? Dan kun je deze e-mail negeren.',
    },
    pl: {
      verify: [
        'Potwierdź swój adres e-mail',
        'Kliknij link, aby potwierdzić, że ten adres należy do Ciebie.',
      ],
      reset: ['Ustaw nowe hasło', 'Kliknij link w ciągu godziny, aby ustawić nowe hasło w aplikacji Kovira.'],
      notYou: 'Jeśli to nie Twoja prośba, zignoruj tę wiadomość.',
    },
    pt: {
      verify: ['Confirme o seu e-mail', 'Siga o link para confirmar que este endereço é seu.'],
      reset: [
        'Escolha uma nova senha',
        'Siga o link dentro de uma hora para escolher uma nova senha do Kovira.',
      ],
      notYou: 'Se não fez este pedido, pode ignorar este e-mail.',
    },
    ru: {
      verify: ['Подтвердите адрес почты', 'Перейдите по ссылке, чтобы подтвердить, что это ваш адрес.'],
      reset: [
        'Задайте новый пароль',
        'Перейдите по ссылке в течение часа, чтобы задать новый пароль в Kovira.',
      ],
      notYou: 'Если вы этого не запрашивали, просто не обращайте внимания на это письмо.',
    },
  } satisfies Record<LanguageTag, Texts>),
);

export function accountEmail(purpose: Purpose, language: string): EmailContent {
  const texts = languages.get(language) ?? english;
  const [subject, text] = texts[purpose];
  return {
    subject,
    text: `${text} ${texts.notYou}`,
    linkLabel: subject,
    language: languages.has(language) ? language : 'en',
  };
}
