/*
 * Offers five faces from worst to best, of which one can be chosen. The answers table, the array
 * of option views and the enum share one order, and the enum is one ahead because it begins with
 * None. A tap goes through setSelectedOption(), the same path the owner uses, and is then
 * reported.
 */
#include "UI/Reviews/Form/RZRReviewComposeAnswerView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/IconGlyph.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Reviews/Cards/ReviewSpacing.h"

namespace {

struct Answer
{
    // The thin glyph replaces the normal one when setThinAnswerOutline() is on. The worst face
    // uses the same glyph for both.
    QChar glyph, thinGlyph;
    TranslationTag name;
};

// Keep this in the order of RZRReviewComposeAnswerOption and at the length of ratingOptionViews_,
// since both are matched by index.
constexpr Answer answers[] = {
    {IconGlyph::angryFace, IconGlyph::angryFace, "ios_pb_rc_answer_very_poor"_tag},
    {IconGlyph::sadFace, IconGlyph::outlinedSadFace, "ios_pb_live_reviews_poor"_tag},
    {IconGlyph::neutralFace, IconGlyph::outlinedNeutralFace, "ios_pb_live_reviews_acceptable"_tag},
    {IconGlyph::happyFace, IconGlyph::outlinedHappyFace, "ios_pb_live_reviews_good"_tag},
    {IconGlyph::excitedFace, IconGlyph::outlinedExcitedFace, "ios_pb_live_reviews_outstanding"_tag},
};

} // namespace

RZRReviewComposeAnswerView::RZRReviewComposeAnswerView(RZRRatingOptionViewStyle style)
{
    for (size_t index = 0; index < ratingOptionViews_.size(); ++index) {
        const auto view = std::make_shared<RZRRatingOptionView>(answers[index].glyph, QString(), style);
        view->setAccessibilityLabel(translatedStringForTag(answers[index].name));
        // Index 3 becomes option 4, Good. The selection is updated before the report, so the owner
        // already sees the new value in selectedOption(). didSelectOption must be set before a
        // tap.
        view->onTap([this, option = Option(index + 1)] {
            setSelectedOption(option, true);
            didSelectOption(option);
        });
        ratingOptionViews_[index] = view;
    }
    row_ = rowOf({ratingOptionViews_.begin(), ratingOptionViews_.end()});
    row_->setDistribution(UIStackViewDistribution::EqualSpacing);
    addFillingSubview(*this, row_, {.left = ReviewSpacing::medium, .right = ReviewSpacing::medium});
    // These need the finished views, so they follow the loop.
    setShowsVeryPoorOption(false);
    setAnswerSize(60);
}

void RZRReviewComposeAnswerView::setSelectedOption(Option option, bool animated)
{
    using enum RZRRatingOptionViewState;
    selectedOption_ = option;
    for (size_t index = 0; index < ratingOptionViews_.size(); ++index) {
        // Can't be true for None, as index + 1 runs from 1 to 5.
        const bool isChosen = Option(index + 1) == option;
        // None returns all the faces to Normal. Otherwise the chosen one is Selected and the other
        // four are Unselected.
        ratingOptionViews_[index]->setOptionState(option == Option::None ? Normal
                                                      : isChosen         ? Selected
                                                                         : Unselected,
                                                  animated, guarded(this, [=, this] {
                                                      // Each view gets a callback, but only the chosen one
                                                      // reports, so the owner hears once per animated
                                                      // selection. A change without animation reports
                                                      // nothing.
                                                      if (isChosen && animated && didFinishSelectionAnimation)
                                                          didFinishSelectionAnimation(option);
                                                  }));
    }
}

void RZRReviewComposeAnswerView::setShowsVeryPoorOption(bool shows)
{
    // The view is hidden but stays in the array, so the indices of the other options don't shift.
    ratingOptionViews_.front()->setHidden(!shows);
}

void RZRReviewComposeAnswerView::setAnswerSize(double size)
{
    for (const auto &view : ratingOptionViews_)
        view->setGlyphSize(size);
}

void RZRReviewComposeAnswerView::setThinAnswerOutline(bool thin)
{
    for (size_t index = 0; index < ratingOptionViews_.size(); ++index)
        ratingOptionViews_[index]->glyphLabel()->setText(thin ? answers[index].thinGlyph : answers[index].glyph);
}

void RZRReviewComposeAnswerView::setOptionsSpacing(double spacing)
{
    // Replaces the equal gaps set in the constructor: the options now have equal widths and
    // exactly this distance between them.
    row_->setDistribution(UIStackViewDistribution::FillEqually);
    row_->setSpacing(spacing);
}
