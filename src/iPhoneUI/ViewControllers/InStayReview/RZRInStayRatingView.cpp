/*
 * Builds a column of options, one for each entry of checkinAnswers, and keeps them in the same
 * order, so an index means the same in both lists. A tap first asks shouldSelectResponse, which
 * must be set by then, and a yes leads to selectAnswer. setSelectedResponse takes the same path
 * without animation or callback.
 */
#include "iPhoneUI/ViewControllers/InStayReview/RZRInStayRatingView.h"

#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/HastyTaps.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/Reviews/Rating/CheckinAnswers.h"

RZRInStayRatingView::RZRInStayRatingView()
{
    showTranslation(*titleLabel(), "in_stay_ratings_checkin");
    const auto column = columnOf({}, 0, UIStackViewAlignment::Center);
    column->setDistribution(UIStackViewDistribution::EqualSpacing);
    for (size_t answer = 0; answer < checkinAnswers.size(); ++answer) {
        const auto option = std::make_shared<RZRRatingOptionView>(QChar(checkinAnswers[answer].glyph));
        setAccessibilityText(*option, checkinAnswers[answer].title);
        option->onTap([this, answer] {
            if (shouldSelectResponse(checkinAnswers[answer].response))
                selectAnswer(answer, true);
        });
        ignoreHastyTaps(*option);
        column->addArrangedSubview(option);
        ratingOptionViews_.push_back(option);
    }
    addConstrainedSubviews(*this, {column});
    activate({column->top() == topLayoutGuideView()->bottom(), column->bottom() == bottom(),
              column->leading() == leading(), column->trailing() == trailing()});
}

void RZRInStayRatingView::setSelectedResponse(const QString &response)
{
    selectAnswer(indexOfCheckinAnswer(response), false);
}

void RZRInStayRatingView::selectAnswer(std::optional<size_t> answer, bool animated)
{
    using enum RZRRatingOptionViewState;
    for (size_t index = 0; index < ratingOptionViews_.size(); ++index) {
        // An empty optional equals no index, so all options then become unselected.
        const bool isSelected = index == answer;
        // Only the newly selected option of an animated change gets the callback, so
        // didSelectResponse runs for taps and not for setSelectedResponse.
        ratingOptionViews_[index]->setOptionState(
            isSelected ? Selected : Unselected, animated,
            isSelected && animated ? guarded(this, [this] { didSelectResponse(); }) : std::function<void()>());
    }
}

void RZRInStayRatingView::setSpacerHeight(double height)
{
    RZRInStayReviewItemView::setSpacerHeight(height);
    // The glyphs grow with the page: a spacer of 34.08 gives round(68.16) = 68.
    for (const auto &option : ratingOptionViews_)
        option->setGlyphSize(std::round(2 * height));
}
