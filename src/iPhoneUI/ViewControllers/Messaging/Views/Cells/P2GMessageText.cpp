/*
 * Builds the strings that message rows show: the bubble's text, the date, the sending status and
 * the stage of a request. The functions keep no state. The bubble's text and the divider position
 * both depend on showsTranslation(), so a position is given exactly when the text contains a
 * translation, and the two must change together.
 */
#include "iPhoneUI/ViewControllers/Messaging/Views/Cells/P2GMessageText.h"

#include "Core/Localization/Strings/ReservationStrings.h"
#include "Core/Messaging/Dates/P2GRelativeDateFormatter.h"
#include "Core/Support/IconGlyph.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

bool isPlainOrGuestRequestMessageType(const QString &type)
{
    return type == PlainMessageType || type == GuestRequestMessageType;
}

// Any other scheme, such as "tel", gives a null URL, which messageStringForMessage() turns into a
// notice without a link.
QUrl webPageOfMessage(const P2GMessage &message)
{
    const QString scheme = message.fallbackURL.scheme();
    return scheme == "https" || scheme == "http" ? message.fallbackURL : QUrl();
}

// A translation of a message of any other type is ignored, because its text isn't shown either.
static bool showsTranslation(const P2GMessage &message)
{
    return isPlainOrGuestRequestMessageType(message.type) && !message.translated.isEmpty();
}

AttributedString messageStringForMessage(const P2GMessage &message)
{
    if (showsTranslation(message)) {
        const bool isGuests = message.senderType == GuestSenderType;
        AttributedString text(message.text, {.color = isGuests ? QColor(255, 255, 255, 190) : resvanaGrayColor()});
        // The first break ends the original text, the space forms a low line of its own for the
        // divider, and the second break starts the translation. dividerPositionInMessage() counts
        // on this exact separator.
        text.append(AttributedString("\n \n", {.font = UIFont::systemFont(10)}));
        text.append(message.translated);
        return text;
    }
    if (isPlainOrGuestRequestMessageType(message.type))
        return message.text;
    AttributedString text(translatedStringForTag("ios_p2g_message_cant_be_displayed"));
    if (const QString page = webPageOfMessage(message).toString(); !page.isEmpty()) {
        text.append(QStringLiteral("\n\n"));
        text.append(AttributedString(page, {.link = page}));
    }
    return text;
}

qsizetype dividerPositionInMessage(const P2GMessage &message)
{
    // The position of the space in the separator. For "Hello", 5 is the line break and 5 + 1 = 6
    // is the space.
    return showsTranslation(message) ? message.text.size() + 1 : -1;
}

QString timestampStringForMessage(const P2GMessage &message)
{
    return P2GRelativeDateFormatter::localizedDateAndTimeStringFromDate(message.timestamp);
}

QString statusStringForMessage(const P2GEntity &message, P2GMessageSendingStatus status)
{
    // Only a sent message reaches the code after the switch and shows its time.
    switch (status) {
    case P2GMessageSendingStatus::Sending: return translatedStringForTag("p2g_ios_direct_msg_status_sending");
    case P2GMessageSendingStatus::Failed: return translatedStringForTag("p2g_ios_direct_msg_status_send_failed");
    case P2GMessageSendingStatus::Sent: break;
    }
    return localizedP2gIosDirectMsgStatusSent(
        P2GRelativeDateFormatter::localizedTimeOnlyStringFromDate(message.timestamp));
}

AttributedString requestStatusString(SubmittedRequestStatus status, const QString &description)
{
    using enum SubmittedRequestStatus;
    struct Look
    {
        QColor color;
        QChar glyph = {};
    };
    // No look means that the stage isn't mentioned, as for OpenAnswer and InProgress. A look
    // without a glyph, as for WaitingForGuestResponse, shows the coloured description alone.
    const auto look = [=]() -> std::optional<Look> {
        switch (status) {
        case ApprovedFree:
        case ApprovedCharge: return Look{resvanaGreenColor(), IconGlyph::approved};
        case DeclinedByGuest: return Look{resvanaBrightBlueColor(), IconGlyph::declined};
        case DeclinedByHotel: return Look{resvanaRedColor(), IconGlyph::declined};
        case SubjectOfAvailabilityFree:
        case SubjectOfAvailabilityCharge: return Look{QColor::fromRgbF(0.78f, 0.4f, 0.85f)};
        case WaitingForGuestResponse: return Look{resvanaNavyBlueColor()};
        case StoppedByGuest: return Look{resvanaGrayColor01(), IconGlyph::declined};
        case OpenAnswer:
        case InProgress: break;
        }
        return {};
    }();
    // An empty description also gives an empty result, so a symbol never stands without words.
    if (!look || description.isEmpty())
        return {};
    AttributedString text;
    if (!look->glyph.isNull()) {
        text.append(AttributedString(look->glyph, {.font = resvanaFontWithSize(11), .color = look->color}));
        text.append(AttributedString(" ", {.font = resvanaBodySmall(), .color = look->color}));
    }
    text.append(AttributedString(description, {.font = resvanaBodySmall(), .color = look->color}));
    return text;
}
