/*
 * Shows a line of thanks and two notices with ticks, as one block in the middle of the view. A
 * line whose name or address is empty is hidden, and the stacks close the gap, so the caller can
 * pass whatever it has.
 */
#include "UI/Confirmation/Sections/RZResvanaConfirmationTopView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Confirmation/Sections/SectionParts.h"
#include "UI/DesignSystem/Icons/IconLabel.h"

static std::shared_ptr<UIView> tickedLine(TranslationTag tag, const QString &value)
{
    const auto tick =
        labelWithCustomFont(resvanaIconFontBeside(resvanaSubtitleLight()), "ricon-p2gtick", resvanaGreenColor());
    // The minimum width makes the texts of both notices start at the same place, and stands in for
    // spacing in the row.
    activate({tick->width() >= 23});
    // Just below required: the tick stays narrow and leaves the rest to the text, but the minimum
    // width still wins.
    tick->setContentHuggingPriority(UILayoutPriorityRequired - 1, UILayoutConstraintAxis::Horizontal);
    // The value is put into the translated sentence and then emphasized there, so it may stand
    // anywhere in it.
    const auto text = emphasizingPart(translatedStringForTag(tag, value), value, {.font = resvanaSubtitleMedium()});
    auto line = rowOf({tick, confirmationLabel(text, resvanaSubtitleLight())}, 0, UIStackViewAlignment::FirstBaseline);
    line->setHidden(value.isEmpty());
    return line;
}

RZResvanaConfirmationTopView::RZResvanaConfirmationTopView(const QString &guestName, const QString &guestEmail,
                                                           const QString &hotelName)
{
    const auto thanks =
        confirmationLabel(translatedStringForTag("resvana_confirmation_thank_you", guestName), resvanaTitle());
    thanks->setHidden(guestName.isEmpty());
    const auto notices = columnOf({tickedLine("resvana_confirmation_email_sent"_tag, guestEmail),
                                   tickedLine("resvana_confirmation_hotel_notified"_tag, hotelName)},
                                  6);
    // Only the outer column centers. The inner one keeps the lines aligned with each other.
    addFillingSubview(*this, columnOf({columnOf({thanks, notices}, 12)}, 0, UIStackViewAlignment::Center),
                      {0, 12, 0, 12});
}
