/*
 * Arranges one step as a row of icon, texts, lock and check mark, and restyles it for each step it
 * shows. The constructor builds the parts once; since the table reuses cells, show() sets every
 * property that depends on the step or the style, so nothing is left over from the previous row.
 */
#include "iPhoneUI/ViewControllers/ReviewLaunchpad/List/RZReviewActionViewCell.h"

#include "Core/Support/IconGlyph.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZReviewActionViewCell::RZReviewActionViewCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : UITableViewCell(style, reuseIdentifier), iconLabel_(labelWithCustomFont(resvanaFontWithSize(30), {})),
      titleLabel_(styledLabel(resvanaTitle(), {}, 0)), subtitleLabel_(styledLabel(resvanaBodyLight(), {}, 0)),
      lockLabel_(labelWithCustomFont(resvanaFontWithSize(20), IconGlyph::lock, resvanaGrayColor02()))
{
    constexpr double margin = 20;
    iconLabel_->setTextAlignment(TextAlignment::Center);
    // Low hugging lets the texts take the spare width, which pushes the lock and the check mark to
    // the end of the row.
    for (const auto &label : {titleLabel_, subtitleLabel_})
        label->setContentHuggingPriority(1, UILayoutConstraintAxis::Horizontal);
    keepNaturalWidth(*lockLabel_);
    const auto row = rowOf({iconLabel_, columnOf({titleLabel_, subtitleLabel_}), lockLabel_, completionView_}, 0,
                           UIStackViewAlignment::Center);
    addFillingSubview(*contentView(), row, {margin, 0, margin, margin});
    // Kept in a member because show() changes the constant with the style.
    iconWidth_ = iconLabel_->width() == 72;
    activate({iconWidth_});
}

void RZReviewActionViewCell::show(const Content &content)
{
    const bool isLight = content.style == Style::Light;
    const QColor disabled = resvanaGrayColor02();
    iconLabel_->setText(content.icon);
    iconLabel_->setFont(resvanaFontWithSize(isLight ? 20 : 30));
    // In the large style the icon is gray in any state; in the light one it is dark while the step
    // is enabled.
    iconLabel_->setTextColor(isLight && content.isEnabled ? resvanaGrayColor01() : disabled);
    iconWidth_->setConstant(isLight ? 60 : 72);
    titleLabel_->setText(content.title);
    titleLabel_->setFont(isLight ? resvanaSubtitle() : resvanaTitle());
    const QColor titleColor = isLight ? resvanaGrayColor01() : resvanaNavyBlueColor();
    titleLabel_->setTextColor(content.isEnabled ? titleColor : disabled);
    subtitleLabel_->setText(content.subtitle);
    subtitleLabel_->setFont(isLight ? resvanaBody() : resvanaBodyLight());
    subtitleLabel_->setTextColor(content.isEnabled ? resvanaGrayColor() : disabled);
    // A hidden view takes no space in a stack, so the title is then centered alone.
    subtitleLabel_->setHidden(content.subtitle.isEmpty());
    lockLabel_->setFont(isLight ? resvanaIconFontBeside(resvanaBody()) : resvanaFontWithSize(20));
    // At most one mark shows: a completed step has the check mark, an enabled one that isn't
    // completed has none, and the rest have the lock.
    lockLabel_->setHidden(content.isEnabled || content.isCompleted);
    completionView_->setHidden(!content.isCompleted);
    // Undoes the setVisible(false) of the launchpad's markCompleted on a reused cell. Whoever
    // wants the check mark hidden has to do so after this call.
    completionView_->setVisible(true);
    // The light icon column starts at 0 and is 60 wide, so the separator begins where the title
    // does.
    setSeparatorInset({0, isLight ? 60.0 : 0, 0, 0});
    setSelectionStyle(content.isEnabled ? UITableViewCellSelectionStyle::Default : UITableViewCellSelectionStyle::None);
}
