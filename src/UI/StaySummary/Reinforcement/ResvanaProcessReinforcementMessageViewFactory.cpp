/*
 * Turns each kind of message into a view by pairing a theme, an icon and a translated text. The
 * red and green messages go through urgentMessage and goodNewsMessage, while the other two choose
 * their own icon and use navy text. All texts pass through messageText, which reads the markup
 * first and fills in the values afterwards. Where a required name or currency is missing, the
 * result is null rather than a sentence with a gap, so callers have to expect null.
 */
#include "UI/StaySummary/Reinforcement/ResvanaProcessReinforcementMessageViewFactory.h"

#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Rooms/FreeCancellationDateFormatter.h"
#include "Core/Support/IconGlyph.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Foundation/Device.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Text/TagStyles.h"
#include "UI/Loyalty/RZLumaroTubeIcon.h"
#include "UI/StaySummary/Reinforcement/ResvanaProcessReinforcementMessageView.h"

namespace {

using MessageView = ResvanaProcessReinforcementMessageView;

// Used both as the font size of the glyphs and as the height of the Lumaro image, so that the
// icons stay alike across messages.
double messageIconSize()
{
    return Device::isTablet() ? 25 : 21;
}

std::shared_ptr<UIView> messageIcon(QChar glyph, const QColor &color)
{
    return labelWithCustomFont(resvanaFontWithSize(messageIconSize()), glyph, color);
}

TagStyles messageStyles(const QColor &color, const QColor &boldColor)
{
    const bool isTablet = Device::isTablet();
    const double size = isTablet ? 14 : 13;
    return {{"", {.font = systemFontOfScaledSize(size), .color = color, .kerning = isTablet ? 0 : -0.2}},
            {"b", {.font = systemFontOfScaledSize(size, UIFontWeight::Medium), .color = boldColor}}};
}

// The values go in after the markup has been read, so a name that contains a tag stays plain text.
template <class... Values>
AttributedString messageText(TranslationTagArgument tag, const TagStyles &styles, const Values &...values)
{
    // Each value must convert to a QString. With no values the list is empty and the text comes
    // back unchanged.
    const QStringList texts{values...};
    AttributedString text = attributedStringWithString(translatedStringForTag(tag), styles);
    // Goes from the end to the start, so that a replacement of another length doesn't shift the
    // positions still to be visited. It also keeps a placeholder inside a value from being filled:
    // a hotel name that contains "$1@" is put in behind the search and stays as it is.
    for (qsizetype at = text.length() - 1; at >= 0; --at) {
        for (qsizetype index = 0; index < texts.size(); ++index) {
            // Placeholders count from 1, so index 0 looks for "$1@" and index 1 for "$2@". One
            // that occurs twice is filled twice, and one with no matching value stays in the text.
            const QString placeholder = QStringLiteral("$%1@").arg(index + 1);
            if (text.string().mid(at).startsWith(placeholder)) {
                // The value takes on the style at the placeholder, so one inside a bold tag comes
                // out bold. The break below keeps the new text at this position from being
                // compared with the remaining placeholders.
                text.replace(at, placeholder.size(), {texts[index], text.attributesAt(at)});
                break;
            }
        }
    }
    return text;
}

TagStyles navyMessageStyles()
{
    return messageStyles(resvanaNavyBlueColor(), resvanaNavyBlueColor());
}

template <class... Values>
std::shared_ptr<UIView> urgentMessage(TranslationTagArgument tag, const Values &...values)
{
    return std::make_shared<MessageView>(
        MessageView::Theme::Red, messageIcon(IconGlyph::alarmClock, resvanaRedColor()),
        messageText(tag, messageStyles(resvanaRedColor(), resvanaRedColor()), values...));
}

template <class... Values>
std::shared_ptr<UIView> goodNewsMessage(TranslationTagArgument tag, const Values &...values)
{
    return std::make_shared<MessageView>(
        MessageView::Theme::Green, messageIcon(IconGlyph::boldCheck, resvanaGreenColor()),
        messageText(tag, messageStyles(resvanaGreenColor01(), resvanaGreenColor()), values...));
}

} // namespace

std::shared_ptr<UIView> ResvanaProcessReinforcementMessageViewFactory::payLaterView()
{
    return std::make_shared<MessageView>(MessageView::Theme::BrightBlue,
                                         messageIcon(IconGlyph::coinInHand, resvanaBrightBlueColor03()),
                                         messageText("ios_reinforce_message_pay_at_stay", navyMessageStyles()));
}

std::shared_ptr<UIView> ResvanaProcessReinforcementMessageViewFactory::lumaroDiscountView(double savedAmount,
                                                                                          const CurrencyCode &currency)
{
    if (!currency)
        return nullptr;
    return std::make_shared<MessageView>(
        MessageView::Theme::Yellow,
        std::make_shared<UIImageView>(RZLumaroTubeIcon({.height = messageIconSize(), .discount = true}).image()),
        messageText("ios_reinforce_message_lumaro", navyMessageStyles(),
                    formatPriceWithConversion(currency, savedAmount)));
}

std::shared_ptr<UIView> ResvanaProcessReinforcementMessageViewFactory::lastRoomAvailableView(const QString &hotelName)
{
    return hotelName.isEmpty() ? nullptr : urgentMessage("ios_reinforce_message_last_avail_nha", hotelName);
}

std::shared_ptr<UIView> ResvanaProcessReinforcementMessageViewFactory::lastRoomAvailableView(const QString &roomName,
                                                                                             const QString &hotelName)
{
    if (roomName.isEmpty() || hotelName.isEmpty())
        return nullptr;
    // The order of the arguments matters to the translations: the room fills "$1@" and the hotel
    // "$2@".
    return urgentMessage("ios_reinforce_message_last_avail_named", roomName, hotelName);
}

std::shared_ptr<UIView> ResvanaProcessReinforcementMessageViewFactory::freeCancellationView(const QDateTime &deadline,
                                                                                            const Hotel &hotel)
{
    // Without a valid deadline there is no time to name, so the general message is used.
    if (!deadline.isValid())
        return goodNewsMessage("ios_reinforce_message_free_cancel");
    // The text says "before", so it names the first moment after the deadline. A deadline of
    // 23:59:59 on 5 May becomes 00:00 on 6 May. The hour and the date must both come from this
    // value, or they would be a day apart.
    const QDateTime end = deadline.addSecs(1);
    // The hour and the date share one zone, because the same moment can fall on different days in
    // different zones.
    const QTimeZone zone = cancellationZone(hotel);
    const QString hour = inDisplayFormat(end, DisplayFormat::jmm, DateStyle{"jmm", DateStyle::Form::Template}, zone);
    return goodNewsMessage(
        "ios_reinforce_message_free_cancel_before", withPropertysTime(hour, deadline, zone),
        inDisplayFormat(end, DisplayFormat::dMMMy, DateStyle{"dMMMMyyyy", DateStyle::Form::Template}, zone));
}

std::shared_ptr<UIView> ResvanaProcessReinforcementMessageViewFactory::cheapestRoomView(const QString &hotelName)
{
    return hotelName.isEmpty() ? nullptr : goodNewsMessage("ios_reinforce_message_cheapest", hotelName.trimmed());
}
