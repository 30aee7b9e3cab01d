/*
 * Shows a message and, below it, one badge for each distinct image of the accepted card types. The
 * constructor creates the badges and records the largest width and height among them, which then
 * serve as the cell size for all. sizeThatFits() and layoutSubviews() both take the row length
 * from badgesPerRow() and the text height from messageHeight(), so the measured height matches the
 * layout as long as they use the same spacing.
 */
#include "UI/Payment/Notices/RZAcceptedCreditCardsView.h"

#include "Core/DataModel/Payments/AcceptedCreditCardsFormatting.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

#include <cmath>

static constexpr double badgesMargin = 20, badgeSpacing = 16, badgeRowSpacing = 8;

RZAcceptedCreditCardsView::RZAcceptedCreditCardsView(const CreditCardTypes &types)
    : messageLabel_(styledLabel(resvanaBody(), resvanaGrayColor(), 0))
{
    showTranslation(*messageLabel_, "accepted_credit_cards_message");
    messageLabel_->setTextAlignment(TextAlignment::Center);
    messageLabel_->setAccessibilityValue(
        AcceptedCreditCardsFormatting::acceptedCreditCardsStringForCreditCardTypes(types));
    addSubview(messageLabel_);

    QStringList imageNames;
    // A type without an image of its own gets the generic badge, and several such types collapse
    // into one below.
    for (const auto &type : types)
        imageNames += AcceptedCreditCardsFormatting::imageNamesForCreditCardTypes().value(type->ID(), "cc_generic");
    imageNames.removeDuplicates();
    for (const QString &name : std::as_const(imageNames)) {
        const auto badge = std::make_shared<UIImageView>(UIImage::named(name));
        badge->setContentMode(UIViewContentMode::Center);
        badgeSize_ = badgeSize_.expandedTo(badge->image().size());
        cardImageViews_.push_back(badge);
        addSubview(badge);
    }
}

size_t RZAcceptedCreditCardsView::badgesPerRow(double width) const
{
    // Each badge counts with a gap, the last one too. With a width of 320 and badges 40 wide, (320
    // - 40) / (40 + 16) = 5. The clamp turns a negative width into 0 and keeps the result within
    // the number of badges.
    const double fitting = (width - 2 * badgesMargin) / (badgeSize_.width() + badgeSpacing);
    return size_t(std::clamp(fitting, 0.0, double(cardImageViews_.size())));
}

double RZAcceptedCreditCardsView::messageHeight(double width) const
{
    return messageLabel_->sizeThatFits({width - 2 * badgesMargin, TextBox::unlimited}).height();
}

QSizeF RZAcceptedCreditCardsView::sizeThatFits(const QSizeF &size) const
{
    const size_t perRow = badgesPerRow(size.width());
    // Rounds up: 7 badges at 5 per row need (7 + 4) / 5 = 2 rows.
    const size_t rows = perRow == 0 ? 0 : (cardImageViews_.size() + perRow - 1) / perRow;
    const double badgesHeight = double(rows) * (badgeRowSpacing + badgeSize_.height());
    return {size.width(), messageHeight(size.width()) + badgesHeight + 2 * badgesMargin};
}

void RZAcceptedCreditCardsView::layoutSubviews()
{
    const double width = bounds().width();
    messageLabel_->setFrame(
        {badgesMargin, badgesMargin, std::max(0.0, width - 2 * badgesMargin), messageHeight(width)});

    const size_t count = cardImageViews_.size(), perRow = badgesPerRow(width);
    const QSizeF step = badgeSize_ + QSizeF(badgeSpacing, badgeRowSpacing);
    for (size_t index = 0; index < count; ++index) {
        UIImageView &badge = *cardImageViews_[index];
        // Set on each pass, so the badges come back when the view becomes wide enough again.
        badge.setHidden(perRow == 0);
        if (perRow == 0)
            continue;
        const size_t row = index / perRow, badgesInRow = std::min(perRow, count - row * perRow);
        // Centres a short last row. With 7 badges at 5 per row, the second row holds 2, at -0.5
        // and 0.5 steps from the middle.
        const double stepsFromMiddle = double(index % perRow) - double(badgesInRow - 1) / 2;
        const double middle = width / 2 + (isRightToLeft() ? -1 : 1) * stepsFromMiddle * step.width();
        const double top = messageLabel_->frame().bottom() + badgeRowSpacing + double(row) * step.height();
        badge.setFrame({{std::round(middle - badgeSize_.width() / 2), top}, badgeSize_});
    }
}
