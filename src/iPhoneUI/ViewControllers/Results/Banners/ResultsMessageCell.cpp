/*
 * Stacks an icon, a title, a text and a button in a column that fills the cell. The views are
 * created once; setMessage replaces the contents of the first three, and setAction labels and
 * reveals the button, which is hidden until then.
 */
#include "iPhoneUI/ViewControllers/Results/Banners/ResultsMessageCell.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/RUIButton.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

ResultsMessageCell::ResultsMessageCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : UITableViewCell(style, reuseIdentifier),
      iconLabel_(labelWithCustomFont(resvanaFontWithSize(68), {}, resvanaGrayColor03())),
      titleLabel_(centeredLabel({}, resvanaHeading1Light(), resvanaGrayColor01())),
      textLabel_(centeredLabel({}, resvanaSubtitle(), resvanaGrayColor01())),
      button_(std::make_shared<RUIButton>(RUIButtonStylePrimaryOutlined))
{
    constexpr double margin = 24;
    setBackgroundColor(Qt::transparent);
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    iconLabel_->setTextAlignment(TextAlignment::Center);
    button_->setHidden(true);
    // Reads action_ at tap time, so the latest setAction wins. The call is unguarded, so setAction
    // needs a callable function; before that, the hidden button can't be tapped.
    button_->onTap([this] { action_(); });
    addFillingSubview(*contentView(), columnOf({iconLabel_, titleLabel_, textLabel_, button_}, 16),
                      {margin, margin, margin, margin});
}

void ResultsMessageCell::setMessage(const QString &icon, const QString &title, const QString &text)
{
    showOrHide(*iconLabel_, icon);
    titleLabel_->setText(title);
    textLabel_->setText(text);
}

void ResultsMessageCell::setAction(const QString &title, std::function<void()> action)
{
    button_->setTitle(title);
    button_->setHidden(false);
    action_ = std::move(action);
}
