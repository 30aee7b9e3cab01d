/*
 * Builds the label that the score rows share, and tells them through an experiment which label
 * style to use.
 */
#include "UI/Reviews/Rows/ScorePill.h"

#include "Core/Tracking/RZFlatExperimentsController.h"
#include "UI/DesignSystem/ResvanaColors.h"

bool usesConsistentLabels()
{
    // Any variant but 0 turns the style on. The experiment is asked again on every call.
    return trackVariant("hp_improve_labels_consistency_iphone") != 0;
}

std::shared_ptr<RZUILabel> makeScorePill(const UIFont &font)
{
    auto pill = std::make_shared<RZUILabel>();
    pill->setFont(font);
    pill->setTextColor(Qt::white);
    pill->setTextAlignment(TextAlignment::Center);
    pill->setMinimumScaleFactor(0.7);
    pill->setIntrinsicContentSizeInset({20, 8});
    pill->setBackgroundColor(resvanaBrightBlueColor());
    pill->layer()->setCornerRadius(usesConsistentLabels() ? 3 : 0);
    pill->setContentHuggingPriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
    // The pill keeps to its text's width, but one step below required it yields to a required
    // width limit. The text may then shrink to 0.7 of its size.
    pill->setContentCompressionResistancePriority(UILayoutPriorityRequired - 1, UILayoutConstraintAxis::Horizontal);
    return pill;
}
