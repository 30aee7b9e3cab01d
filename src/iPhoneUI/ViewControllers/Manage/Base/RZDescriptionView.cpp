/*
 * Fills a table header with one wrapping grey label whose text can be replaced at any time, with
 * an optional part of it in bold.
 */
#include "iPhoneUI/ViewControllers/Manage/Base/RZDescriptionView.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZDescriptionView::RZDescriptionView(const UIEdgeInsets &padding)
    : descriptionLabel_(styledLabel(resvanaSystemFourteen(), resvanaGrayColor01(), 0))
{
    addFillingSubview(*contentView(), descriptionLabel_, padding);
}

void RZDescriptionView::setDescriptionText(const QString &text, const QString &boldPart)
{
    AttributedString styled(text, {.font = resvanaSystemFourteen(), .color = resvanaGrayColor01()});
    styled.addAttributesTo(boldPart, {.font = resvanaBoldSystemFourteen()});
    descriptionLabel_->setAttributedText(styled);
    // New text may wrap to a different number of lines, so the view needs another layout pass.
    setNeedsLayout();
}
