/*
 * Builds the top of the details: the wordmark and ribbon, a greeting, the title and status, the
 * number with its PIN, and the date of confirmation. The constructor calls the three methods in
 * this order, and each adds its rows below the earlier ones. The PIN's label is kept in pinLabel_,
 * so that it can be hidden later.
 */
#include "Core/Confirmation/Details/ConfirmationTexts.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/Wordmark.h"
#include "iPhoneUI/ViewControllers/Confirmation/Details/ConfirmationDetailsView.h"
#include "iPhoneUI/ViewControllers/Confirmation/Details/Views/DetailsLabels.h"
#include "iPhoneUI/ViewControllers/Confirmation/Details/Views/LeftRightContentView.h"

void ConfirmationDetailsView::addHeader()
{
    add(columnOf({makeWordmark(26, resvanaNavyBlueColor())}, 0, UIStackViewAlignment::Leading), margin);
    const auto ribbon = std::make_shared<UIImageView>(UIImage::named("RibbonCheckSmall"));
    // A tick would contradict the status line.
    ribbon->setHidden(resvana_->cancelled || resvana_->noShow);
    // Pinned to the top right corner, or top left in right-to-left languages, instead of added to
    // the column, so it takes up no row of its own.
    addConstrainedSubviews(*this, {ribbon});
    activate({ribbon->top() == top(), ribbon->trailing() == trailing() - margin});

    const QString greeting = state_.isNewReservation ? homeGreeting(*resvana_) : QString();
    // The greeting, which only a new reservation can have, sets the look of what follows. With it,
    // the title uses the caption style 20 points below; without it, the plain style and a gap of
    // 1.
    const bool greets = !greeting.isEmpty();
    if (greets)
        add(detailsLabel(greeting, plainStyle()), 12);
    const auto title =
        detailsLabel(translatedStringForTag("reservation_confirmation"), greets ? captionStyle() : plainStyle());
    // Lets VoiceOver users find the title when they move by headings.
    title->setAccessibilityTraits(TraitHeader);
    add(title, greets ? 20 : 1);
    if (const QString status = statusText(*resvana_); !status.isEmpty())
        add(detailsLabel(status, {.font = hotelLargeBoldFont(), .color = QColor(Qt::red)}), 5);
    addSeparator(greets ? lineGap : 15);
}

void ConfirmationDetailsView::addNumberAndPin()
{
    // The captions and the values below them share this layout, so that each value stands under
    // its caption.
    const auto addPair = [this](const std::shared_ptr<UILabel> &number, const std::shared_ptr<UILabel> &pin) {
        add(std::make_shared<LeftRightContentView>(number, pin, LeftRightContentView::ShortLabel::Right));
    };
    addPair(detailsLabel(translatedStringForTag("resvana_number_uppercase"), plainStyle()),
            detailsLabel(translatedStringForTag("pin_code_uppercase"), plainStyle()));

    const QColor navy = resvanaNavyBlueColor();
    const auto number =
        copyableLabel(resvana_->resvana_id, {.font = resvanaHeading1Bold(), .color = navy}, "Resvana Number");
    pinLabel_ = copyableLabel(resvana_->resvana_pincode, {.font = resvanaHeading1(), .color = navy}, "Resvana Pincode");
    // The values are read out without their captions, so the hints tell the number and the PIN
    // apart.
    number->setAccessibilityHint(translatedStringForTag("resvana_number"));
    pinLabel_->setAccessibilityHint(translatedStringForTag("pincode"));
    addPair(number, pinLabel_);
    addSeparator();
}

void ConfirmationDetailsView::addConfirmationDate()
{
    // Injected lines take the place of the usual date: two of them give two labels and no
    // confirmedOnText. The usual date is added only if there are none and it is not empty.
    for (const InjectedContent::Line &line : injected_.confirmationDate)
        add(detailsLabel(line.text, plainStyle()));
    if (const QString date = confirmedOnText(*resvana_); injected_.confirmationDate.empty() && !date.isEmpty())
        add(detailsLabel(date, plainStyle()));
}
