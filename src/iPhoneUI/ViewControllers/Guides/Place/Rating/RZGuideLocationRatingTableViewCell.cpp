/*
 * Shows an optional greeting, the question and five faces, and reports the chosen face as a
 * number. A choice locks the faces until their animation ends, and only then is didRate called, so
 * it must be set before the user can tap. The owner calls reset() to make the question unanswered
 * again.
 */
#include "iPhoneUI/ViewControllers/Guides/Place/Rating/RZGuideLocationRatingTableViewCell.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Reviews/Cards/ReviewSpacing.h"
#include "UI/Reviews/Cards/ReviewerPictureView.h"
#include "iPhoneUI/ViewControllers/Guides/Place/Rating/PlaceAnswers.h"
#include "iPhoneUI/ViewControllers/Guides/Place/Rating/UserPicture.h"

RZGuideLocationRatingTableViewCell::RZGuideLocationRatingTableViewCell(const QString &question, const QString &userName)
    : answerView_(makePlaceAnswers())
{
    using namespace ReviewSpacing;
    answerView_->didSelectOption = [this](RZRReviewComposeAnswerOption) {
        // A second tap during the animation could otherwise start another choice before the first
        // is reported.
        answerView_->setUserInteractionEnabled(false);
    };
    answerView_->didFinishSelectionAnimation = [this](RZRReviewComposeAnswerOption option) {
        // Unlocked before the report, so the cell is ready for use again whatever didRate does,
        // for example call reset().
        answerView_->setUserInteractionEnabled(true);
        didRate(int(option));
    };
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    setIsAccessibilityElement(false); // the answers are the elements
    const auto title = centeredLabel(question, resvanaSubtitle(), resvanaGrayColor());
    const auto column = columnOf({title}, small);
    // Position 0 puts the greeting above the question.
    if (!userName.isEmpty())
        column->insertArrangedSubview(makeGreeting(userName), 0);
    addFillingSubview(*contentView(), columnOf({column, answerView_}, large, UIStackViewAlignment::Center),
                      {large, medium, large, medium});
}

std::shared_ptr<UIView> RZGuideLocationRatingTableViewCell::makeGreeting(const QString &userName)
{
    const auto picture = std::make_shared<ReviewerPictureView>();
    picture->setName(userName);
    avatar_.style = uploadedPictureStyle();
    // The callback shares ownership of the picture view, so a late image still finds it, even if
    // the cell is gone. The name is set beforehand and doesn't depend on the image.
    avatar_.fetchUserIcon([picture](const UIImage &image) { picture->setImage(image); });
    activate({picture->width() == ReviewerPictureView::size, picture->height() == ReviewerPictureView::size});
    return columnOf(
        {picture,
         centeredLabel(translatedStringForTag("ios_ugc_poi_hi", userName), resvanaTitle(), resvanaGrayColor01())},
        ReviewSpacing::tiny, UIStackViewAlignment::Center);
}

void RZGuideLocationRatingTableViewCell::reset()
{
    answerView_->setSelectedOption(RZRReviewComposeAnswerOption::None, true);
}
