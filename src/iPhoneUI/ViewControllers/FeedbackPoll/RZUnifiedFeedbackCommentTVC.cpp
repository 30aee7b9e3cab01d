/*
 * Combines a text box with a placeholder, a progress bar and a line of encouragement. The cell is
 * the delegate of its text view: a change is first checked against the limit, and once made it
 * updates the bar. The text is kept only in the text view, from which currentText() reads it, so
 * there is no copy to keep in step.
 */
#include "iPhoneUI/ViewControllers/FeedbackPoll/RZUnifiedFeedbackCommentTVC.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Controls/UIProgressView.h"
#include "Platform/TextInput/UITextView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ViewUtilities/LayerEffects.h"

// An exclusive limit: the longest text has 499 characters, which fills the bar to 0.998.
static constexpr int maximumLength = 500;

// Red up to 99 characters, yellow from 100 to 249, green from 250, which is half of the bar.
static QColor encouragement(qsizetype length)
{
    return length < 100 ? resvanaRedColor() : length < 250 ? resvanaYellowColor() : resvanaGreenColor();
}

RZUnifiedFeedbackCommentTVC::RZUnifiedFeedbackCommentTVC()
    : txtDetails_(std::make_shared<UITextView>()), progressBar_(std::make_shared<UIProgressView>()),
      placeholder_(styledLabel(resvanaBody(), resvanaGrayColor02())),
      lblProgress_(styledLabel(resvanaBodySmall(), resvanaGrayColor(), 0))
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    // As an element of its own, the cell would hide the text view from screen readers.
    setIsAccessibilityElement(false);
    txtDetails_->setDelegate(this);
    txtDetails_->setFont(resvanaBody());
    txtDetails_->setAccessibilityLabel("Comment");
    drawRoundedBounds(*txtDetails_, 6, 1, resvanaBrightBlueColor05());
    placeholder_->setText("Write 2 or 3 sentences");
    placeholder_->setIsAccessibilityElement(false);
    progressBar_->setTrackTintColor(resvanaGrayColor05());
    progressBar_->setIsAccessibilityElement(false);

    activate({txtDetails_->height() == 96, progressBar_->height() == 4});
    addFillingSubview(*contentView(), columnOf({txtDetails_, progressBar_, lblProgress_}, 8), {12, 16, 12, 16});
    // Added after the column so that it lies above the text view.
    addConstrainedSubviews(*contentView(), {placeholder_});
    // The text view indents its text by the inset and the line padding. The placeholder follows
    // both, so it stands where the first typed character will appear.
    const UIEdgeInsets inset = txtDetails_->textContainerInset();
    activate({placeholder_->top() == txtDetails_->top() + inset.top,
              placeholder_->leading() == txtDetails_->leading() + (inset.left + txtDetails_->lineFragmentPadding())});
}

QString RZUnifiedFeedbackCommentTVC::currentText() const
{
    return txtDetails_->text();
}

void RZUnifiedFeedbackCommentTVC::hideKeyboard()
{
    txtDetails_->endEditing(true);
}

void RZUnifiedFeedbackCommentTVC::textViewDidBeginEditing(UITextView &)
{
    placeholder_->setHidden(true);
}

void RZUnifiedFeedbackCommentTVC::textViewDidEndEditing(UITextView &)
{
    // Comes back only if the box was left empty.
    placeholder_->setHidden(!currentText().isEmpty());
}

bool RZUnifiedFeedbackCommentTVC::textViewShouldChangeTextInRange(UITextView &, const TextRange &range,
                                                                  const QString &replacement)
{
    // Computes the length the text would have after the edit. With 498 characters, replacing 3 by
    // 4 gives 499 and is allowed; replacing 3 by 5 gives 500 and is refused. A paste that is too
    // long is refused as a whole, not shortened.
    return currentText().size() - range.length + replacement.size() < maximumLength;
}

void RZUnifiedFeedbackCommentTVC::textViewDidChange(UITextView &)
{
    const qsizetype length = currentText().size();
    progressBar_->setProgress(double(length) / maximumLength);
    progressBar_->setProgressTintColor(encouragement(length));
    if (length > 0)
        lblProgress_->setText("The more you tell us, the better we understand you");
}
