/*
 * Gives one text to the code that reads times, typed fields, HTTP headers, markup and links. The
 * first four steps of canReadText() discard their results, so there only a crash counts. The links
 * decide the verdict, because a range outside the text would be of no use to a caller.
 */
#include "Fuzzing/Readers.h"

#include "Core/DataModel/Payments/CreditCardValidation.h"
#include "Core/DataModel/Times/RZTime.h"
#include "Core/Guides/Places/GuideCityTime.h"
#include "Core/Messaging/Translation/P2GGoogleTranslate.h"
#include "Core/Reserving/Fields/FieldName.h"
#include "Core/Reserving/Fields/FieldRules.h"
#include "Core/Support/Dates/Dates.h"
#include "Platform/Text/DetectedLinks.h"
#include "Platform/URLLoading/Authorization.h"
#include "Platform/URLLoading/CookieStorage.h"
#include "UI/DesignSystem/Text/RZAttributedStringProvider.h"
#include "UI/DesignSystem/Text/TagStyles.h"

namespace {

const QUrl page = QUrl(QStringLiteral("https://servers.test/stays/page.html"));

void readTimes(const QString &text)
{
    if (const auto time = RZTime::timeWithString(text))
        time->description();
    dateFromJSONString(text);
    timeZoneWithStringOffset(text);
}

void checkTypedText(const QString &text)
{
    CreditCard card;
    // The text is the card number and also the content of each field, since the field check takes
    // both.
    card.number = text;
    card.maskedNumber();
    isCardNumberValid(card);
    for (const QString &field : {FieldName::email, FieldName::telephone, FieldName::cvc})
        formatMessageForField(field, text, card);
    P2GGoogleTranslate::suggestedLanguageOfString(text);
}

void readHeader(const QByteArray &value)
{
    CookieStorage cookies;
    cookies.setCookies(QNetworkCookie::parseCookies(value), page);
    cookies.cookiesFor(page);
    const URLResponse refusal{
        .url = page, .status = 401, .headers = {{"WWW-Authenticate", QString::fromLatin1(value)}}};
    if (passwordChallenge(refusal))
        authorization({.url = page}, refusal, {.kind = ChallengeAnswer::Accept, .user = "ada", .password = "secret"});
}

void styleText(const QString &markup)
{
    const TextAttributes bold{.font = UIFont::boldSystemFont(14)};
    RZAttributedStringProvider::attributedStringForTag(markup, bold);
    attributedStringWithString(markup, {{"b", bold}});
}

bool findsLinksInside(const QString &text)
{
    return std::ranges::all_of(detectLinks(text), [&](const DetectedLink &link) {
        // In a text of 20 characters, start 15 with length 5 passes, while length 6 would end
        // outside.
        return link.start >= 0 && link.length > 0 && link.start + link.length <= text.size();
    });
}

} // namespace

bool canReadText(const QByteArray &text)
{
    const QString decoded = QString::fromUtf8(text);
    readTimes(decoded);
    checkTypedText(decoded);
    readHeader(text);
    styleText(decoded);
    return findsLinksInside(decoded);
}
