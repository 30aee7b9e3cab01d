/*
 * Fills a navy bar with views that share its height, and gives buttons a common look. Vertical
 * constraints are made here for any added view, while horizontal ones come from the caller or from
 * a format string.
 */
#include "UI/Presentation/RZToolBar.h"

#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Layout/VisualFormat.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZToolBar::RZToolBar(const QRectF &frame) : UIView(frame)
{
    setBackgroundColor(resvanaNavyBlueColor());
}

static void configureButton(UIButton &button)
{
    button.titleLabel()->setMinimumScaleFactor(0.5);
    button.titleLabel()->setFont(resvanaSubtitleMedium());
    button.setTitleColor(Qt::white);
    button.setBackgroundColor(resvanaBrightBlueColor());
    button.setContentEdgeInsets({3, 12, 3, 12});
    button.setClipsToBounds(true);
    button.layer()->setCornerRadius(3);
}

void RZToolBar::addView(const std::shared_ptr<UIView> &view)
{
    addSubview(view);
    // The style is applied on adding, so it replaces the font, colours and insets a button had
    // before. Other views keep their look.
    if (const auto button = std::dynamic_pointer_cast<UIButton>(view))
        configureButton(*button);
    view->setTranslatesAutoresizingMaskIntoConstraints(false);
    // In a bar 50 points high, a view gets 50 - 6 - 6 = 38.
    activate({view->top() == top() + spacing, view->bottom() == bottom() - spacing});
}

void RZToolBar::addViews(const std::map<QString, std::shared_ptr<UIView>> &views, const QString &withHorizontalVFL)
{
    LayoutViews named;
    // The map is sorted by name, which decides only the order of subviews. Positions come from the
    // format string.
    for (const auto &[name, view] : views) {
        addView(view);
        named.insert(name, view);
    }
    activate(constraintsWithVisualFormat(withHorizontalVFL, 0, {{"spacing", spacing}}, named));
}
