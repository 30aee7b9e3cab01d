/*
 * Declares the score step. Its owner sets the handler with onSend() and reports the progress of
 * the request through setState().
 */
#pragma once

#include "Platform/Foundation/Subscription.h"
#include "UI/Confirmation/Survey/NPSSendRow.h"

class UIFont;
class UISegmentedControl;

// The question, the scale from 0 to 10 and the send button.
class NPSScoreView : public UIView
{
public:
    // `font` serves both the question and the digits on the scale, `scaleEndsFont` the two labels
    // below it.
    NPSScoreView(const UIFont &font, const UIFont &scaleEndsFont);

    void onSend(std::function<void(int score)> send);
    void setState(NPSViewState state);

private:
    void languageDidChange() override;

    const std::shared_ptr<UILabel> recommendTitleLabel_, notLikelyLabel_, mostLikelyLabel_;
    const std::shared_ptr<UISegmentedControl> ratingControl_;
    const std::shared_ptr<NPSSendRow> sendRow_ = std::make_shared<NPSSendRow>();
};
