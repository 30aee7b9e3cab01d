/*
 * Builds the white photo section of the review form: a header label stacked over one row of
 * equally wide thumbnails. The thumbnails are created by the member initializer in the header, so
 * the constructor body only has to arrange them.
 */
#include "UI/PhotoReviews/Thumbnails/RZRReviewComposePhotosView.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Reviews/Cards/ReviewSpacing.h"

RZRReviewComposePhotosView::RZRReviewComposePhotosView()
{
    using namespace ReviewSpacing;
    setBackgroundColor(Qt::white);
    const auto titleLabel = styledLabel("ios_pb_rc_share_photos"_tag, resvanaSubtitleMedium(), resvanaGrayColor(), 0);
    titleLabel->setAccessibilityTraits(TraitHeader);
    const auto thumbnails = rowOf({thumbnailViews_.begin(), thumbnailViews_.end()}, medium);
    thumbnails->setDistribution(UIStackViewDistribution::FillEqually);
    addFillingSubview(*this, columnOf({titleLabel, thumbnails}, medium), {large, medium, large, medium});
}
