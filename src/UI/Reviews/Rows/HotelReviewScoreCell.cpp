/*
 * Shows a hotel's score in a pill beside a text about its reviews, or a text and an info icon when
 * there are too few. The views come from makeLayout or from a downloaded layout, and the table in
 * fields() links outlet names to the members that hold them. For each hotel, updateFromHotel sets
 * up the row, fills the outlets, publishes the hotel to the bindings and has the height worked out
 * again.
 */
#include "UI/Reviews/Rows/HotelReviewScoreCell.h"

#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Foundation/Fields.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TrailingAlignment.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Reviews/Rows/ScorePill.h"

static UIFont ratedScoreFont()
{
    return usesConsistentLabels() ? resvanaSubtitle() : UIFont::boldSystemFont(15);
}

static QColor seeAllReviewsColor()
{
    return usesConsistentLabels() ? resvanaBrightBlueColor() : QColor(0, 44, 112);
}

// The name is the same one that the constructor gives to the base class.
const SSVShippedLayout HotelReviewScoreCell::shippedLayout("HotelReviewScoreCell", &HotelReviewScoreCell::makeLayout);

HotelReviewScoreCell::HotelReviewScoreCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : SSVTableViewCell("HotelReviewScoreCell", style, reuseIdentifier)
{
    // The same font, colour and corner radius that makeLayout and makeScorePill use, so a
    // downloaded layout can match the built-in one.
    boundObjects()->set("style",
                        QVariantMap{{"ratedScoreFont", QVariant::fromValue(ratedScoreFont())},
                                    {"seeAllXReviewsTextColor", seeAllReviewsColor()},
                                    {"ratedScoreCornerRadius", usesConsistentLabels() ? 3 : 0}});
}

const Fields &HotelReviewScoreCell::fields() const
{
    // Built on the first call and then shared. It holds pointers to members rather than to views,
    // so one table serves every cell.
    static const Fields table = SSVTableViewCell::fields().with({
        field("lblScore", &HotelReviewScoreCell::lblScore_),
        field("lblNumReviews", &HotelReviewScoreCell::lblNumReviews_),
        field("noReviewsInfoButton", &HotelReviewScoreCell::noReviewsInfoButton_),
    });
    return table;
}

std::shared_ptr<UIView> HotelReviewScoreCell::makeLayout()
{
    lblScore_ = makeScorePill(ratedScoreFont());
    lblNumReviews_ = styledLabel(resvanaBody(), seeAllReviewsColor(), 0);
    noReviewsInfoButton_ = std::make_shared<UIButton>(UIButtonType::DetailDisclosure);
    // The button serves as an icon here and takes no touches of its own.
    noReviewsInfoButton_->setUserInteractionEnabled(false);
    // Keeps the icon at its natural width, so that spare width goes to the text.
    noReviewsInfoButton_->setContentHuggingPriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);

    return withMargins(rowOf({lblScore_, lblNumReviews_, noReviewsInfoButton_}, 10, UIStackViewAlignment::Center),
                       {12, 16, 12, 10});
}

void HotelReviewScoreCell::updateFromHotel(const std::shared_ptr<Hotel> &hotel)
{
    // A null hotel is read as an empty one here and for the outlets, while the bindings below get
    // the pointer as it was passed.
    const bool hasScore = hasEnoughReviews(orEmpty(hotel));
    setAccessoryType(hasScore ? UITableViewCellAccessoryType::DisclosureIndicator : UITableViewCellAccessoryType::None);
    setSelectionStyle(hasScore ? UITableViewCellSelectionStyle::Default : UITableViewCellSelectionStyle::None);
    fillOutlets(orEmpty(hotel));
    // The hotel has to be set before the rebinding, which would otherwise use the previous one.
    // The height comes last, as it depends on the new texts.
    boundObjects()->set("hotel", hotel);
    rebindPropertiesAndRecalcHeight();
}

// A downloaded layout may leave out any outlet.
void HotelReviewScoreCell::fillOutlets(const Hotel &hotel)
{
    // Both cases set the same properties, because a reused cell still has the values of the hotel
    // before.
    const bool hasScore = hasEnoughReviews(hotel);
    if (lblScore_) {
        lblScore_->setText(ratedScoreOrJudgementString(hotel));
        lblScore_->setHidden(!hasScore);
    }
    if (lblNumReviews_) {
        // Beside a pill the text sits at the far edge. Without one it stands alone and follows the
        // natural direction of its language.
        const TextAlignment trailing = trailingAlignment(*this);
        lblNumReviews_->setText(hasScore ? seeAllXReviewsString(hotel) : translatedStringForTag("no_reviews"));
        lblNumReviews_->setTextAlignment(hasScore ? trailing : TextAlignment::Natural);
    }
    if (noReviewsInfoButton_)
        noReviewsInfoButton_->setHidden(hasScore);
}
