/*
 * Stacks the summary, the incentive banner and a toolbar with the booking button, and makes room
 * for the keyboard. Two layout rules compete for the summary's bottom edge: a weak one ties it to
 * the banner, and a required one, active only while the keyboard shows, keeps it above the
 * keyboard. The notification handlers merely switch and move the second rule, so the banner and
 * the toolbar stay where they are.
 */
#include "iPhoneUI/ViewControllers/InstantReservation/BookInstantlyView.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Controls/UIToolbar.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Scrolling/Collections/UICollectionViewFlowLayout.h"
#include "Platform/TextInput/Keyboard/UIKeyboardNotifications.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/HastyTaps.h"
#include "UI/DesignSystem/Labels/RZGradientLabelViewWithArrow.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"

static std::shared_ptr<UICollectionView> makeSummaryView()
{
    const auto layout = std::make_shared<UICollectionViewFlowLayout>();
    layout->setMinimumLineSpacing(0);
    auto view = std::make_shared<UICollectionView>(QRectF(), layout);
    view->setBackgroundColor(Qt::white);
    view->setAlwaysBounceVertical(true);
    return view;
}

static std::shared_ptr<UIButton> makeBookButton()
{
    auto button = std::make_shared<UIButton>();
    showTranslation(*button, "book_now");
    button->titleLabel()->setFont(UIFont::boldSystemFont(17));
    button->setTitleColor(Qt::white);
    button->setBackgroundColor(resvanaBrightBlueColor());
    button->setContentEdgeInsets({6, 36, 6, 36});
    button->layer()->setCornerRadius(2);
    // Has to follow the title, font and insets, since the size is measured from them.
    button->sizeToFit();
    ignoreHastyTaps(*button);
    return button;
}

static std::shared_ptr<UIToolbar> makeToolbarAround(const std::shared_ptr<UIView> &button)
{
    // Makes a new item at each call, because the toolbar needs two separate ones. Equal flexible
    // spaces on both sides centre the button.
    const auto space = [] { return std::make_shared<UIBarButtonItem>(UIBarButtonSystemItem::FlexibleSpace); };
    auto toolbar = std::make_shared<UIToolbar>();
    toolbar->setTranslucent(false);
    toolbar->setBarTintColor(resvanaNavyBlueColor());
    toolbar->setItems({space(), std::make_shared<UIBarButtonItem>(button), space()});
    return toolbar;
}

BookInstantlyView::BookInstantlyView()
    : collectionView_(makeSummaryView()), bookButton_(makeBookButton()),
      incentiveView_(std::make_shared<RZGradientLabelViewWithArrow>())
{
    // Comes before the observers, whose handlers use the constraint that arrange() creates.
    arrange();
    keyboardShows_ = NotificationCenter::observe(UIKeyboardWillShowNotification, [this](const Notification &change) {
        keyboardWillShow(change.info[UIKeyboardFrameEndUserInfoKey].toRectF());
    });
    keyboardHides_ = NotificationCenter::observe(
        UIKeyboardWillHideNotification, [this](const Notification &) { bottomWithKeyboard_->setActive(false); });
}

void BookInstantlyView::arrange()
{
    const auto toolbar = makeToolbarAround(bookButton_);
    incentiveView_->setArrowSize({14, 6}); // clear of the button
    addConstrainedSubviews(*this, {collectionView_, toolbar, incentiveView_});
    for (const auto &part : subviews())
        activate({part->leading() == leading(), part->trailing() == trailing()});
    // The summary's tie to the banner is weak so that it can give way to bottomWithKeyboard_
    // without a conflict.
    activate({
        collectionView_->top() == top(),
        (collectionView_->bottom() == incentiveView_->top()).withPriority(UILayoutPriorityDefaultLow - 1),
        incentiveView_->bottom() == toolbar->top(),
        toolbar->bottom() == bottom(),
    });
    // Created but not activated. Its constant becomes the distance from the top of this view to
    // the keyboard.
    bottomWithKeyboard_ = collectionView_->bottom() <= top();
}

void BookInstantlyView::setIncentiveText(const QString &text)
{
    incentiveView_->titleLabel()->setText(text);
}

void BookInstantlyView::keyboardWillShow(const QRectF &frame)
{
    // The frame is converted from window coordinates, and a keyboard top above this view counts as
    // 0. With the banner at 400, a keyboard at 300 ends the summary at 300, while one at 500
    // leaves it at 400.
    bottomWithKeyboard_->setConstant(std::max(0.0, convertRectFrom(frame, nullptr).top()));
    bottomWithKeyboard_->setActive(true);
    // Applies the new height before the handler returns instead of at the next layout pass.
    layoutIfNeeded();
}
