/*
 * Builds a screen that offers options side by side in a scrolling row, below a bar with a back
 * button and two texts. The constructor only stores the texts and the options; the views are
 * created when the view loads. A tapped option reports its position to the pick handler, and the
 * back button runs the cancel handler. Both are called without a check, so they have to be set
 * before the guest can tap.
 */
#include "iPhoneUI/ViewControllers/Messaging/Requests/Pickers/P2GRequestHorizontalPickerViewController.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/IconButton.h"
#include "UI/DesignSystem/Buttons/P2GSpecialRequestKeyboardButton.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static constexpr double padding = 5, barHeight = 44;

// With more than two options, part of the third shows that the row scrolls.
static std::shared_ptr<NSLayoutConstraint> widthOfOption(UIView &button, UIView &screen, qsizetype options)
{
    // A single option fills the width between the paddings: 310 on a screen 320 wide.
    if (options == 1)
        return button.width() == screen.width() - 2 * padding;
    // On a screen 320 wide, two options get 152.5 each, which together with three paddings of 5
    // fills it exactly. Three or more get 130 each, so the first two end at 270 and, after a gap
    // of 5, 45 remain for the third.
    return button.width() == screen.width() * 0.5 - (options == 2 ? 1.5 * padding : 6 * padding);
}

P2GRequestHorizontalPickerViewController::P2GRequestHorizontalPickerViewController(const QString &headerTitle,
                                                                                   const QString &stepText,
                                                                                   const QStringList &optionsList)
    : headerTitle_(headerTitle), stepText_(stepText), optionsList_(optionsList)
{
}

void P2GRequestHorizontalPickerViewController::viewDidLoad()
{
    view()->setBackgroundColor(resvanaGrayColor04());
    const auto headerLabel = styledLabel(resvanaSubtitleMedium(), resvanaGrayColor01(), 0);
    const auto stepTextLabel = styledLabel(resvanaBodySmall(), resvanaGrayColor());
    headerLabel->setText(headerTitle_);
    stepTextLabel->setText(stepText_);
    const auto texts = columnOf({stepTextLabel, headerLabel}, 0, UIStackViewAlignment::Center);
    const auto back = backButton(resvanaFontWithSize(20), resvanaBrightBlueColor());
    // The handler is looked up at the tap, not here, so it may also be set after the view has
    // loaded.
    back->onTap([this] { cancel_(); });

    const auto scrollView = std::make_shared<UIScrollView>();
    const auto row = rowOf({}, padding);
    for (int index = 0; index < optionsList_.size(); ++index) {
        const auto button = std::make_shared<P2GSpecialRequestKeyboardButton>();
        button->setTitleAndSubtitle(optionsList_[index]);
        // The index is copied, as the loop variable is gone by the time of a tap.
        button->onTap([this, index] { pick_(index); });
        row->addArrangedSubview(button);
    }
    addFillingSubview(*scrollView, row, {padding, padding, padding, padding});
    addConstrainedSubviews(*view(), {back, texts, scrollView});
    // The widths refer to the main view, so the row has to be inside it before they are activated:
    // a constraint needs views with a common ancestor.
    for (const auto &button : row->arrangedSubviews())
        activate({widthOfOption(*button, *view(), optionsList_.size())});
    // The texts keep the width of the back button free on the right too, which centres them: on a
    // screen 320 wide they reach from 44 to 276. The row's height comes from the main view, so
    // there is nothing to scroll vertically. A view 250 high gives a row of 196, which with its
    // two paddings fills the 206 below the bar.
    activate({
        back->leading() == view()->leading(),
        back->top() == view()->top(),
        back->width() == barHeight,
        back->height() == barHeight,
        texts->leading() == back->trailing(),
        texts->trailing() == view()->trailing() - barHeight,
        texts->centerY() == back->centerY(),
        scrollView->top() == back->bottom(),
        scrollView->leading() == view()->leading(),
        scrollView->trailing() == view()->trailing(),
        scrollView->bottom() == view()->bottom(),
        row->height() == view()->height() - barHeight - 2 * padding,
    });
}
