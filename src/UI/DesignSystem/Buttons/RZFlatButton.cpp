/*
 * Builds a button from three subviews: a grey cover for the disabled state at the back, then the
 * icon and the title. Setters that can alter the geometry only request a layout, and
 * layoutSubviews() then places everything by hand. Changes of state go through stateChanged(),
 * which touches visibility, highlighting and alpha but no frames.
 */
#include "UI/DesignSystem/Buttons/RZFlatButton.h"

#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/Fields.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static constexpr double titleGap = 6;
// The total for both sides, so a title that fills the button leaves 10 points at either end.
static constexpr double outerMargins = 20;

RZFlatButton::RZFlatButton(const QRectF &frame)
    : PressableControl(frame), disabledCover_(std::make_shared<UIView>()),
      iconImageView_(std::make_shared<UIImageView>()), titleLabel_(std::make_shared<UILabel>())
{
    setBackgroundColor(QColor(85, 85, 85));
    disabledCover_->setBackgroundColor(QColor(170, 170, 170));
    disabledCover_->setUserInteractionEnabled(false);
    disabledCover_->setHidden(true);
    iconImageView_->setContentMode(UIViewContentMode::Center);
    titleLabel_->setTextColor(Qt::white);
    titleLabel_->setFont(systemFontOfScaledSize(16));
    titleLabel_->setMinimumScaleFactor(0.625);
    addSubview(disabledCover_);
    addSubview(iconImageView_);
    addSubview(titleLabel_);
    setClipsToBounds(true);
    setRoundedCorners(true);
}

// The table is built once, on the first call, and extends the one of UIControl.
const Fields &RZFlatButton::fields() const
{
    static const Fields table = UIControl::fields().with({
        property("layoutDirection", &RZFlatButton::layoutDirection, &RZFlatButton::setLayoutDirection),
    });
    return table;
}

UIImage RZFlatButton::icon() const
{
    return iconImageView_->image();
}

void RZFlatButton::setIcon(const UIImage &icon)
{
    iconImageView_->setImage(icon);
    setNeedsLayout();
}

QString RZFlatButton::title() const
{
    return titleLabel_->text();
}

void RZFlatButton::setTitle(const QString &title)
{
    titleLabel_->setText(title);
    setNeedsLayout();
}

void RZFlatButton::setRoundedCorners(bool rounded)
{
    layer()->setCornerRadius(rounded ? 4 : 0);
}

void RZFlatButton::setLayoutDirection(int direction)
{
    if (change("layoutDirection", layoutDirection_, direction))
        setNeedsLayout();
}

void RZFlatButton::stateChanged()
{
    disabledCover_->setHidden(isEnabled());
    iconImageView_->setHighlighted(isHighlighted());
    titleLabel_->setHighlighted(isHighlighted());
    // The whole button fades while pressed, on top of the highlighting of its parts.
    setAlpha(isHighlighted() ? 0.5 : 1);
}

void RZFlatButton::layoutSubviews()
{
    const QSizeF size = bounds().size();
    const double iconWidth = icon().size().width();
    // In a button 200 wide with an icon of 20, the title may take 200 - 20 - 20 - 6 = 154.
    const double available = size.width() - iconWidth - outerMargins - titleGap;
    // The lower bound keeps the width from going negative in a button too narrow for the icon and
    // margins.
    const double titleWidth = std::clamp(available, 0.0, titleLabel_->sizeThatFits({}).width());
    // Centres icon, gap and title as one block. With the widths above and a title of 100, it
    // starts at (200 - 20 - 6 - 100) / 2 = 37.
    const double start = (size.width() - iconWidth - titleGap - titleWidth) / 2;
    const bool iconFirst = layoutDirection_ == 0;
    disabledCover_->setFrame(bounds());
    iconImageView_->setFrame({iconFirst ? start : start + titleWidth + titleGap, 0, iconWidth, size.height()});
    titleLabel_->setFrame({iconFirst ? start + iconWidth + titleGap : start, 0, titleWidth, size.height()});
}
