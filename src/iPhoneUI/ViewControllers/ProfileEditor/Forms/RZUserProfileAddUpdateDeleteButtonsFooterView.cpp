/*
 * Lays out one or two equally wide buttons in a centred row and passes their taps to a weakly held
 * delegate. Each button is made with a pointer to the delegate method it stands for, so a single
 * tap handler serves all three kinds.
 */
#include "iPhoneUI/ViewControllers/ProfileEditor/Forms/RZUserProfileAddUpdateDeleteButtonsFooterView.h"

#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/HastyTaps.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZUserProfileAddUpdateDeleteButtonsFooterView::RZUserProfileAddUpdateDeleteButtonsFooterView(bool isAdding,
                                                                                             const Titles &titles)
    : UIView({0, 0, 320, 93})
{
    using Delegate = RZUserProfileAddUpdateDeleteButtonsFooterViewDelegate;
    constexpr double margin = 10, widestButton = 280;
    std::vector<std::shared_ptr<UIView>> buttons;
    if (isAdding)
        buttons = {makeButton(titles.add, resvanaBrightBlueColor(), &Delegate::addButtonTapped)};
    else
        buttons = {makeButton(titles.update, resvanaBrightBlueColor(), &Delegate::updateButtonTapped),
                   makeButton(titles.remove, resvanaRedColor(), &Delegate::deleteButtonTapped)};
    // The cap is required, while filling the width is one step less than required and gives way to
    // it. At a width of 320 the row wants 300: a lone button stops at 280, and two buttons get
    // (300 - 10) / 2 = 145 each. In a very wide view, two buttons stop at 570 in total.
    const double widest = isAdding ? widestButton : 2 * widestButton + margin;
    const auto row = rowOf(std::move(buttons), margin);
    row->setDistribution(UIStackViewDistribution::FillEqually);
    addConstrainedSubviews(*this, {row});
    activate({
        row->top() == top() + 20,
        row->height() == 35,
        row->centerX() == centerX(),
        row->width() <= widest,
        (row->width() == width() - 2 * margin).withPriority(UILayoutPriorityRequired - 1),
    });
}

std::shared_ptr<UIButton> RZUserProfileAddUpdateDeleteButtonsFooterView::makeButton(const QString &title,
                                                                                    const QColor &color, Tapped tapped)
{
    auto button = std::make_shared<UIButton>();
    button->setTitle(title);
    button->setTitleColor(Qt::white);
    button->setBackgroundColor(color);
    button->layer()->setCornerRadius(3);
    button->titleLabel()->setFont(systemFontOfScaledSize(15, UIFontWeight::Bold));
    button->titleLabel()->setMinimumScaleFactor(0.5);
    button->setContentEdgeInsets({0, 8, 0, 8});
    ignoreHastyTaps(*button);
    // The delegate is looked up at the time of the tap, so it can be set after construction, and
    // without one the tap does nothing. The call through the member pointer is virtual and reaches
    // the delegate's override.
    button->onTap([this, tapped] {
        if (delegate_)
            (delegate_.get()->*tapped)(*this);
    });
    return button;
}
