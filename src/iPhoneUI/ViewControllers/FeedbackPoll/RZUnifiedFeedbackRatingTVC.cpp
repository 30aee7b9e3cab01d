/*
 * Shows a button for each rating, with the title and reaction of the chosen one below. Taps go
 * through selectRating(), which updates the faces and texts and then reports the choice. Ratings
 * are told apart by their address in the caller's vector, not by their number.
 */
#include "iPhoneUI/ViewControllers/FeedbackPoll/RZUnifiedFeedbackRatingTVC.h"

#include "Platform/Controls/UIButton.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZUnifiedFeedbackRatingTVC::RZUnifiedFeedbackRatingTVC(const std::vector<RZUnifiedFeedbackRating> &ratings,
                                                       RatingChanged ratingChangedHandler)
    : ratings_(ratings), ratingChangedHandler_(std::move(ratingChangedHandler)),
      lblRatingText_(styledLabel(resvanaSubtitle(), resvanaGrayColor01())),
      lblRatingReaction_(styledLabel(resvanaBody(), resvanaGrayColor02(), 0))
{
    constexpr double faceSize = 44, spacing = 9;
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    setIsAccessibilityElement(false);
    // The same buttons as in faces_, held as plain views for rowOf().
    std::vector<std::shared_ptr<UIView>> faces;
    for (const RZUnifiedFeedbackRating &rating : ratings_) {
        const auto face = std::make_shared<UIButton>();
        face->titleLabel()->setFont(resvanaFontWithSize(faceSize - 4));
        face->setTitle(rating.ratingText);
        face->setTitleColor(resvanaGrayColor());
        face->setTitleColor(rating.color, StateSelected);
        face->setAccessibilityLabel(rating.title);
        // rating refers to an element of the caller's vector, not to a copy in the loop, so the
        // reference stays good after the loop ends.
        face->onTap([this, &rating] { selectRating(selected_ == &rating ? nullptr : &rating); });
        activate({face->width() == faceSize, face->height() == faceSize});
        faces_.push_back(face);
        faces.push_back(face);
    }
    for (const auto &label : {lblRatingText_, lblRatingReaction_}) {
        label->setTextAlignment(TextAlignment::Center);
        // Hidden views take no room in a stack, so the row is lower until a face is chosen.
        label->setHidden(true);
    }
    const auto texts = columnOf({lblRatingText_, lblRatingReaction_}, 2);
    addFillingSubview(*contentView(), columnOf({rowOf(faces, spacing), texts}, 10, UIStackViewAlignment::Center),
                      {16, 16, 16, 16});
}

void RZUnifiedFeedbackRatingTVC::selectRating(const RZUnifiedFeedbackRating *rating)
{
    selected_ = rating;
    // Buttons were added in the order of the ratings, so equal indexes belong together. A null
    // rating matches no address and clears every face.
    for (size_t each = 0; each < faces_.size(); ++each)
        faces_[each]->setSelected(&ratings_[each] == rating);
    for (const auto &label : {lblRatingText_, lblRatingReaction_})
        label->setHidden(!rating);
    lblRatingText_->setText(rating ? rating->title : QString());
    lblRatingText_->setTextColor(rating ? rating->color : resvanaGrayColor01());
    lblRatingReaction_->setText(rating ? rating->reaction : QString());
    // Comes last, when the cell is fully up to date, because the handler may reload the table that
    // shows it.
    ratingChangedHandler_(rating);
}
