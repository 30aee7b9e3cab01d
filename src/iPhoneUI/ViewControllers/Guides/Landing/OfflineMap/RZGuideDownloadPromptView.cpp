/*
 * Draws a strip with a text and a round button over a bar that shows the progress. The owner calls
 * show() after each change; it copies what the prompt offers and asks for a layout, in which the
 * bar gets its width. Before the first show() the text and the button's title are empty.
 */
#include "iPhoneUI/ViewControllers/Guides/Landing/OfflineMap/RZGuideDownloadPromptView.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/IconButton.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/Guides/Landing/OfflineMap/OfflineMapPrompt.h"

static constexpr double buttonSize = 32;

RZGuideDownloadPromptView::RZGuideDownloadPromptView(const Colors &colors, std::function<void()> tapped)
    : colors_(colors), promptLabel_(styledLabel(resvanaSubtitle(), colors.text, 2)),
      promptButton_(buttonWithCustomFont(cityGuideFontWithSize(18), {}, Qt::white)),
      progressView_(std::make_shared<UIView>())
{
    progressView_->setBackgroundColor(colors.progress);
    // Added before the row, so that the bar lies behind the text and the button.
    addSubview(progressView_);
    promptButton_->layer()->setCornerRadius(buttonSize / 2);
    promptButton_->onTap(std::move(tapped));
    addFillingSubview(*this, rowOf({promptLabel_, promptButton_}, 12, UIStackViewAlignment::Center), {8, 16, 8, 16});
    activate({promptButton_->width() == buttonSize, promptButton_->height() == buttonSize});
}

void RZGuideDownloadPromptView::show(const OfflineMapPrompt &prompt)
{
    promptLabel_->setText(prompt.text());
    promptButton_->setTitle(prompt.icon());
    promptButton_->setAccessibilityLabel(prompt.actionName());
    promptButton_->setAccessibilityValue(prompt.text()); // announced when it changes, in place of "Cancel" or "Remove"
    promptButton_->setBackgroundColor(prompt.isStored() ? colors_.buttonWhenStored : colors_.button);
    // A stored map fills the bar, whatever progress() returns then.
    progress_ = prompt.isStored() ? 1 : prompt.progress();
    setNeedsLayout();
}

void RZGuideDownloadPromptView::layoutSubviews()
{
    // With progress_ at 0.25, a strip 320 wide gets a bar of 80.
    progressView_->setFrame(inReadingDirection({0, 0, bounds().width() * progress_, bounds().height()}));
}
