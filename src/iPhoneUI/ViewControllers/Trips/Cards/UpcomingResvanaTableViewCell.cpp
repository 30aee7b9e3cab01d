/*
 * Puts a stay's card in a table row and leaves a clear strip below it, so that stacked rows look
 * like separate cards.
 */
#include "iPhoneUI/ViewControllers/Trips/Cards/UpcomingResvanaTableViewCell.h"

#include "UI/Trips/Cards/RZUpcomingResvanaCardView.h"

static constexpr double gapBelowCard = 15;

UpcomingResvanaTableViewCell::UpcomingResvanaTableViewCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : UITableViewCell(style, reuseIdentifier), cardView_(std::make_shared<RZUpcomingResvanaCardView>())
{
    setBackgroundColor(Qt::transparent);
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    setAccessibilityTraits(TraitButton);
    contentView()->addSubview(cardView_);
}

QSizeF UpcomingResvanaTableViewCell::sizeThatFits(const QSizeF &size) const
{
    // A card 200 high asks for a row of 215. layoutSubviews takes the same 15 off again, so the
    // two must use one gap.
    return cardView_->sizeThatFits(size) + QSizeF(0, gapBelowCard);
}

void UpcomingResvanaTableViewCell::layoutSubviews()
{
    UITableViewCell::layoutSubviews();
    cardView_->setFrame(contentView()->bounds().adjusted(0, 0, 0, -gapBelowCard));
}
