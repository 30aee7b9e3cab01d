/*
 * Shows a tip under its author, with an optional heading above them. setTip() fills in the author
 * and text and starts loading the avatar, while setShowsHeader() decides on the heading. Both ask
 * for a new layout, because arrange() stacks the parts from top to bottom and derives the height
 * from them.
 */
#include "iPhoneUI/ViewControllers/Guides/Place/Tips/RZGuideLocationTipTableViewCellContentView.h"

#include "Core/Guides/Ratings/RZRGuideTipsManager.h"
#include "Core/Images/URLImage.h"
#include "Core/Localization/TranslatedStrings.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Reviews/Cards/RZRReviewViewCellContentHeaderView.h"
#include "UI/Reviews/Cards/ReviewSpacing.h"
#include "UI/ViewUtilities/ImageDrawing.h"

RZGuideLocationTipTableViewCellContentView::RZGuideLocationTipTableViewCellContentView()
    : headerLabel_(styledLabel(resvanaBody(), resvanaGrayColor(), 0)),
      tipLabel_(styledLabel(resvanaSubtitle(), resvanaGrayColor01(), 0)),
      headerView_(std::make_shared<RZRReviewViewCellContentHeaderView>(true))
{
    showTranslation(*headerLabel_, "ios_attractions_tips_other_travellers");
    headerLabel_->setAccessibilityTraits(TraitHeader);
    // Stays hidden until setShowsHeader(true), so a tip has no heading unless its list asks for
    // one.
    headerLabel_->setHidden(true);
    headerView_->setShowsScore(false);
    addSubviews({headerLabel_, headerView_, tipLabel_});
}

void RZGuideLocationTipTableViewCellContentView::setShowsHeader(bool shows)
{
    headerLabel_->setHidden(!shows);
    setNeedsLayout();
}

void RZGuideLocationTipTableViewCellContentView::setTip(const RZPOITip &tip)
{
    headerView_->setReviewer(tip.guestName.isEmpty() ? translatedStringForTag("anonymous") : tip.guestName,
                             tip.countryAndDate());
    headerView_->setFlagImage(flagForCountry(tip.guestCountryCode));
    // Clears the picture of the tip shown before, which would otherwise stay when the new author
    // has no avatar or while theirs is loading.
    headerView_->setAvatarImage({});
    showOrHide(*tipLabel_, tip.reviewText);
    avatar_ = nullptr;
    if (!tip.guestAvatarUrl.isEmpty()) {
        avatar_ = std::make_shared<URLImage>(tip.guestAvatarUrl);
        avatar_->loadWithCallback(
            guarded(this, [this](const UIImage &image, const Error &, bool) { headerView_->setAvatarImage(image); }));
    }
    setNeedsLayout();
}

QSizeF RZGuideLocationTipTableViewCellContentView::arrange(const FrameLayout &layout) const
{
    using namespace ReviewSpacing;
    double y = layout.stack(*headerLabel_, 0, large, medium, medium);
    // Whichever part comes first gets the large gap above it: the heading if it is shown,
    // otherwise the author.
    y = layout.stack(*headerView_, y, headerLabel_->isHidden() ? large : medium, medium, medium);
    y = layout.stack(*tipLabel_, y, medium, medium, medium);
    return {layout.width(), y + large};
}
