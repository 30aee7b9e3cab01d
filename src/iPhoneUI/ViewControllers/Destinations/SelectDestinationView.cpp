/*
 * Stacks the picker's search bar, offline notice, list and clear bar, and changes the layout as
 * their states change. The list is pinned between the notice and the clear bar, so it resizes when
 * the constant of either stored constraint changes. A second table can be laid over the list, and
 * both then get the same keyboard inset. The search bar's top is left open here and must be
 * constrained by the owner.
 */
#include "iPhoneUI/ViewControllers/Destinations/SelectDestinationView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/ApplicationServices.h"
#include "Platform/Foundation/Device.h"
#include "Platform/TextInput/Keyboard/UIKeyboardNotifications.h"
#include "Platform/TextInput/UISearchBar.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/RZCallToActionButton.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Presentation/Overlays/NoInternetView.h"

static constexpr double clearBarHeight = 44;

// offlineArea_ reads the bounds of noInternetView_, so the latter must stay declared before it in
// the class.
SelectDestinationView::SelectDestinationView(const QRectF &frame, Weak<DestinationListDelegate> listDelegate)
    : UIView(frame), searchBar_(std::make_shared<UISearchBar>()),
      list_(std::make_shared<DestinationList>(std::move(listDelegate))),
      noInternetView_(std::make_shared<NoInternetView>(frame.width())),
      offlineArea_(std::make_shared<UIView>(noInternetView_->bounds())), clearView_(std::make_shared<UIView>()),
      clearButton_(std::make_shared<RZCallToActionButton>())
{
    searchBar_->setBarTintColor(resvanaNavyBlueColor());
    searchBar_->setTranslucent(false);
    searchBar_->setTintColor(Qt::white);
    searchBar_->setShowsCancelButton(!Device::isTablet());
    searchBar_->searchField()->setTintColor(resvanaBrightBlueColor());
    searchBar_->searchField()->setAutocorrectionType(UITextAutocorrectionType::No);
    arrange();
    setTexts();
}

void SelectDestinationView::arrange()
{
    constexpr double buttonMargin = 4;
    const auto barBackground = std::make_shared<UIView>();
    barBackground->setBackgroundColor(resvanaNavyBlueColor());
    clearView_->setBackgroundColor(resvanaNavyBlueColor());
    setBackgroundColor(Qt::white);
    // Hides the notice while the area's height is zero.
    offlineArea_->setClipsToBounds(true);
    offlineArea_->addSubview(noInternetView_);
    // Later views lie in front, so the bar background must come before the search bar.
    addConstrainedSubviews(*this, {list_, offlineArea_, clearView_, barBackground, searchBar_});
    // Covers the direct subviews, so it must run after they are added.
    for (const auto &part : subviews())
        activate({part->leading() == leading(), part->trailing() == trailing()});
    addConstrainedSubviews(*clearView_, {clearButton_});

    offlineHeight_ = offlineArea_->height() == 0;
    // Places the clear bar just below the visible area. A constant of -44 moves it up by its full
    // height, and the list's bottom edge moves with it.
    clearPosition_ = clearView_->top() == bottom();
    activate({
        barBackground->top() == top(),
        barBackground->bottom() == searchBar_->bottom(),
        offlineArea_->top() == searchBar_->bottom(),
        offlineHeight_,
        list_->top() == offlineArea_->bottom(),
        list_->bottom() == clearView_->top(),
        clearPosition_,
        clearView_->height() == clearBarHeight,
        clearButton_->top() == clearView_->top() + buttonMargin,
        clearButton_->bottom() == clearView_->bottom() - buttonMargin,
        clearButton_->leading() == clearView_->leading() + 2 * buttonMargin,
        clearButton_->trailing() == clearView_->trailing() - 2 * buttonMargin,
    });
}

// Meant to be called once, as a second call would leave the first table in the view. The new table
// has the list's edges and covers it, so the owner has to hide one of the two.
void SelectDestinationView::addTableForChina()
{
    tableForChina_ = std::make_shared<UITableView>();
    tableForChina_->setBackgroundColor(resvanaGrayColor05());
    tableForChina_->setSeparatorColor(resvanaGrayColor04());
    addConstrainedSubviews(*this, {tableForChina_});
    activate({
        tableForChina_->top() == list_->top(),
        tableForChina_->bottom() == list_->bottom(),
        tableForChina_->leading() == list_->leading(),
        tableForChina_->trailing() == list_->trailing(),
    });
}

// Kept apart from the constructor's other work so that it can run again when the language changes.
void SelectDestinationView::setTexts()
{
    searchBar_->setPlaceholder(translatedStringForTag("enter_destination"));
    showTranslation(*searchBar_->cancelButton(), "cancel");
    showTranslation(*clearButton_, "clear_recents");
}

void SelectDestinationView::showConnectionStatus(bool animated)
{
    const bool isOffline = !ApplicationServices::shared().online();
    // Applies pending layout changes first, so that the animation covers just the notice's height.
    layoutIfNeeded();
    noInternetView_->show(isOffline, animated, [&] {
        offlineHeight_->setConstant(isOffline ? NoInternetView::usualHeight : 0);
        layoutIfNeeded();
    });
}

void SelectDestinationView::showClearButton(bool isShown)
{
    clearPosition_->setConstant(isShown ? -clearBarHeight : 0);
    clearView_->setHidden(!isShown);
}

void SelectDestinationView::adjustForKeyboard(const QVariantMap &info)
{
    // Without a window, the list's position cannot be converted for comparison with the
    // keyboard's.
    if (!window())
        return;
    const QRectF keyboard = info.value(UIKeyboardFrameEndUserInfoKey).toRectF();
    // A null target means window coordinates.
    const QRectF table = list_->convertRectTo(list_->bounds(), nullptr);
    UIEdgeInsets insets = list_->contentInset();
    // With the table ending at 800 and the keyboard starting at 500, the inset is 300. Once the
    // keyboard starts at or below the table's end, the difference is no longer positive and the
    // inset is 0.
    insets.bottom = std::max(0.0, table.bottom() - keyboard.top());
    list_->setContentInset(insets);
    if (tableForChina_)
        tableForChina_->setContentInset(insets);
}
