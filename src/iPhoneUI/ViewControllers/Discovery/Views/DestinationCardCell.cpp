/*
 * Builds a table card with a photo on top, the name and location in white over its lower edge, two
 * badges, a heart, and a column below that starts empty for subclasses to fill. The constructor
 * lays everything out once; show(), setBadges() and setLoved() only refill the existing views. A
 * reused cell therefore needs all three called again, or it keeps values of the former place.
 */
#include "iPhoneUI/ViewControllers/Discovery/Views/DestinationCardCell.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/RZInsetLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ViewUtilities/LayerEffects.h"
#include "iPhoneUI/ViewControllers/Discovery/Views/HeartButton.h"
#include "iPhoneUI/ViewControllers/Discovery/Views/PlacePhotoView.h"

DestinationCardCell::DestinationCardCell(const QString &reuseIdentifier)
    : UITableViewCell(UITableViewCellStyle::Default, reuseIdentifier),
      photo_(std::make_shared<PlacePhotoView>(QSizeF(400, 170))),
      name_(styledLabel(resvanaHeading1Medium(), Qt::white, 2)), location_(styledLabel(resvanaBody(), Qt::white)),
      rank_(badgeLabel(resvanaBodyBold(), resvanaNavyBlueColor(), {4, 9, 4, 9}, 4)),
      value_(badgeLabel(resvanaSubtitleMedium(), resvanaGreenColor(), {4, 9, 4, 9}, 4)),
      heart_(std::make_shared<HeartButton>()), details_(columnOf({}, 8))
{
    // The same height as in the size given to photo_ above, for which photos are scaled; change
    // both together.
    constexpr double photoHeight = 170, margin = 12;
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    setBackgroundColor(Qt::transparent);
    const auto card = std::make_shared<UIView>();
    showAsCard(*card);
    addFillingSubview(*contentView(), card, {0, 16, 12, 16});
    photo_->setUserInteractionEnabled(false);
    photo_->setRounding(10, RectCornerTopLeft | RectCornerTopRight, resvanaGrayColor05());
    // heartTapped is read at the time of the tap, so it may be set after construction. It must be
    // set before the first tap, as calling an empty std::function throws.
    heart_->onTap([this] { heartTapped(); });
    const auto texts = columnOf({name_, location_}, 1);
    addConstrainedSubviews(*card, {photo_, texts, rank_, value_, heart_, details_});
    // The vertical chain from the card's top to its bottom gives the card its height: 170 for the
    // photo, a margin of 12, the details and another 12. Details 40 points high make a card of
    // 234.
    activate({
        photo_->leading() == card->leading(),
        photo_->trailing() == card->trailing(),
        photo_->top() == card->top(),
        photo_->height() == photoHeight,
        texts->leading() == card->leading() + margin,
        texts->bottom() == photo_->bottom() - margin,
        value_->trailing() == card->trailing() - margin,
        value_->bottom() == photo_->bottom() - margin,
        texts->trailing() <= value_->leading() - 8,
        rank_->leading() == card->leading() + margin,
        rank_->top() == card->top() + margin,
        heart_->trailing() == card->trailing() - 8,
        heart_->top() == card->top() + 8,
        details_->leading() == card->leading() + margin,
        details_->trailing() == card->trailing() - margin,
        details_->top() == photo_->bottom() + margin,
        details_->bottom() == card->bottom() - margin,
    });
    // The texts must end 8 points before the value, so a long name gives way and the value isn't
    // squeezed.
    keepNaturalWidth(*value_);
}

void DestinationCardCell::show(const QUrl &photo, const QString &name, const QString &location)
{
    photo_->showPhoto(photo);
    name_->setText(name);
    showOrHide(*location_, location);
}

void DestinationCardCell::setBadges(const QString &rank, const QString &value)
{
    showOrHide(*rank_, rank);
    showOrHide(*value_, value);
}

void DestinationCardCell::setLoved(bool isLoved)
{
    heart_->setLoved(isLoved);
}
