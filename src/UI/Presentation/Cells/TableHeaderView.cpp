/*
 * Draws a section title on a grey band and works out how tall that band must be. The static height
 * function needs no view, so a table can ask before creating one; sizeThatFits() uses it with the
 * current title.
 */
#include "UI/Presentation/Cells/TableHeaderView.h"

#include "Core/Support/Identity/DeviceModel.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Controls/UIVisualEffectView.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static constexpr double margin = 5;
static constexpr double secondLine = 15;

TableHeaderView::TableHeaderView(const QString &title)
    : UIView({0, 0, 320, usualHeight}), titleLabel_(std::make_shared<UILabel>())
{
    QColor background = resvanaGrayColor05();
    if (isBlurAvailable()) {
        const auto blur = std::make_shared<UIVisualEffectView>(UIBlurEffectStyle::Light);
        blur->setFrame(bounds());
        blur->setAutoresizingMask(FlexibleSize);
        addSubview(blur);
        // The colour is made translucent only together with the blur; otherwise it keeps its own
        // opacity.
        background.setAlphaF(0.7);
    }
    setBackgroundColor(background);
    titleLabel_->setFont(resvanaSubtitleLight());
    titleLabel_->setTextColor(resvanaGrayColor());
    titleLabel_->setNumberOfLines(2);
    titleLabel_->setMinimumScaleFactor(0.7);
    titleLabel_->setText(title);
    titleLabel_->setAccessibilityTraits(TraitHeader);
    addSubview(titleLabel_);
}

double TableHeaderView::heightOfSectionWithTitle(const QString &title, double inWidth)
{
    UILabel label;
    // This must be the font the constructor sets, or the measured width wouldn't match the title
    // shown.
    label.setFont(resvanaSubtitleLight());
    label.setText(title);
    // The title is measured against the width between the margins. At 320 that is 310, so a title
    // 310 wide gives a height of 42 and a wider one 57.
    return label.intrinsicContentSize().width() > inWidth - 2 * margin ? usualHeight + secondLine : usualHeight;
}

QSizeF TableHeaderView::sizeThatFits(const QSizeF &size) const
{
    return {size.width(), heightOfSectionWithTitle(titleLabel_->text(), size.width())};
}

void TableHeaderView::layoutSubviews()
{
    // At the usual height of 42 the label is 22 high and ends 5 above the bottom. With a second
    // line it is 37 high.
    titleLabel_->setFrame({margin, 15, bounds().width() - 2 * margin, bounds().height() - 20});
}
