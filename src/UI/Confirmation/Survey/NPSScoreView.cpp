/*
 * Builds the survey step that asks for a score on a segmented control, with labels below both ends
 * of the scale and a send row. Choosing a segment enables the button, and a tap hands on the
 * segment's index, which is the score itself because the first segment is 0. The question and the
 * digits are set in languageDidChange(), so they can be set again for another language.
 */
#include "UI/Confirmation/Survey/NPSScoreView.h"

#include "Core/Localization/LanguageLocale.h"
#include "Core/Localization/Strings/AccountStrings.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Controls/UISegmentedControl.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"

#include <QLocale>

// The scale starts at 0, so the control has 11 segments.
constexpr int highestScore = 10;

NPSScoreView::NPSScoreView(const UIFont &font, const UIFont &scaleEndsFont)
    : recommendTitleLabel_(styledLabel(font, resvanaNavyBlueColor(), 0)),
      notLikelyLabel_(styledLabel(scaleEndsFont, resvanaNavyBlueColor(), 0)),
      mostLikelyLabel_(styledLabel(scaleEndsFont, resvanaNavyBlueColor(), 0)),
      ratingControl_(std::make_shared<UISegmentedControl>(QStringList(highestScore + 1)))
{
    ratingControl_->setTitleTextAttributes({.font = font});
    ratingControl_->on(ValueChanged, [this] {
        sendRow_->sendButton()->setEnabled(ratingControl_->selectedSegmentIndex() != UISegmentedControl::noSegment);
    });
    // No score is chosen at the start, so the button waits for the first choice.
    sendRow_->sendButton()->setEnabled(false);

    const auto ends = rowOf({notLikelyLabel_, columnOf({mostLikelyLabel_}, 0, UIStackViewAlignment::Trailing)}, 8,
                            UIStackViewAlignment::Top);
    ends->setDistribution(UIStackViewDistribution::FillEqually);
    const auto scale = columnOf({ratingControl_, ends, sendRow_}, 4);
    addFillingSubview(*this, columnOf({recommendTitleLabel_, scale}, 10), {16, 16, 4, 16});
    showTranslation(*notLikelyLabel_, "ios_pb_nps_not_likely");
    showTranslation(*mostLikelyLabel_, "ios_pb_nps_most_likely");
    // Fills in the question and the segments, which were created with empty titles.
    NPSScoreView::languageDidChange();
}

void NPSScoreView::onSend(std::function<void(int score)> send)
{
    sendRow_->sendButton()->onTap([this, send = std::move(send)] { send(ratingControl_->selectedSegmentIndex()); });
}

void NPSScoreView::setState(NPSViewState state)
{
    // Locked once sending starts, so the score on view stays the one that was sent. Going back to
    // Ready after an error unlocks it.
    ratingControl_->setEnabled(state == NPSViewState::Ready);
    sendRow_->setState(state);
}

void NPSScoreView::languageDidChange()
{
    recommendTitleLabel_->setText(localizedPbNpsScoreRecommend("Resvana"));
    const QLocale locale(currentNumberLocale());
    // The digits follow the number locale, but the index stays the score.
    for (int score = 0; score <= highestScore; ++score)
        ratingControl_->setTitle(locale.toString(score), score);
}
