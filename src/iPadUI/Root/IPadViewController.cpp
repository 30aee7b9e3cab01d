/*
 * Provides what tablet screens share: the title, the menu buttons, one popover at a time and a
 * link to the sheet presented above them. New popovers go through setCurrentPopover(), which
 * closes the old one first, and hidePopover() is the common way to close them. Notices about
 * prices and units arrive in the screen and are passed on to the one in its sheet, and so on down
 * the chain.
 */
#include "iPadUI/Root/IPadViewController.h"

#include "Core/Localization/Currencies/CurrencyNotifications.h"
#include "Core/Localization/RZSettings.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/UIWindow.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPadUI/Root/TabletMenuButtons.h"

IPadViewController::IPadViewController() = default;

IPadViewController::~IPadViewController()
{
    // The popover has this screen as its delegate, so it is dismissed before the screen is gone,
    // and without an animation that would outlast it.
    hidePopover(false);
}

void IPadViewController::viewDidLoad()
{
    if (hasMenuButtons())
        menuButtons_ = std::make_shared<TabletMenuButtons>(*this);
    navigationItem(*this).setTitleView(navigationItemTitleView());
    priceChanges_ =
        NotificationCenter::observe(PricesNeedReloadingNotification, [this](const auto &) { reloadPrices(); });
    unitChanges_ = RZSettings::shared()->observe("useMiles", [this] { reloadUnits(); });
}

void IPadViewController::viewWillDisappear(bool animated)
{
    hidePopover();
    UIViewController::viewWillDisappear(animated);
}

void IPadViewController::languageDidChange()
{
    // The title's size was fitted to the old text, so the label is made anew instead of being
    // translated in place.
    navigationItem(*this).setTitleView(navigationItemTitleView());
    if (menuButtons_)
        menuButtons_->update();
}

std::shared_ptr<UIView> IPadViewController::navigationItemTitleView()
{
    const auto logo = styledLabel("app_name"_tag, resvanaHeading1Bold(), Qt::white);
    logo->setAccessibilityTraits(TraitHeader);
    logo->sizeToFit();
    return logo;
}

std::shared_ptr<UIView> IPadViewController::btnMyResvana()
{
    // Makes sure that viewDidLoad() has run, as the buttons are created there. The result is still
    // null for a screen without menu buttons.
    view();
    return menuButtons_ ? menuButtons_->accountButton() : nullptr;
}

// Popovers

void IPadViewController::setCurrentPopover(const std::shared_ptr<IPadPopoverViewController> &popover)
{
    // Without this check, setting the current popover again would dismiss it.
    if (popover == currentPopover_)
        return;
    hidePopover();
    currentPopover_ = popover;
    if (popover)
        popover->setDelegate(this);
}

void IPadViewController::showPopover(const std::shared_ptr<UIViewController> &content,
                                     const std::shared_ptr<UIView> &source, const QSizeF &size)
{
    const auto popover = std::make_shared<IPadPopoverViewController>(content);
    // A default QSizeF is invalid and leaves the popover's size alone.
    if (size.isValid())
        popover->setPopoverContentSize(size);
    setCurrentPopover(popover);
    popover->presentPopoverAtView(source, UIPopoverArrowDirectionUp | UIPopoverArrowDirectionDown);
}

void IPadViewController::hidePopover(bool animated)
{
    // The member is emptied before the dismissal starts, so a call that comes back here meanwhile
    // finds nothing left to close.
    if (const auto popover = std::exchange(currentPopover_, nullptr))
        popover->dismissPopoverAnimated(animated);
}

void IPadViewController::cancelled()
{
    // The local pointer keeps the popover alive even if one of its screens closes it while being
    // cancelled.
    if (const auto popover = currentPopover_)
        cancelScreens(*popover->contentViewController());
    hidePopover(false);
}

// As with Escape, the first tap outside only ends the editing of a field. Closing a form loses what was typed.
bool IPadViewController::popoverControllerShouldDismissPopover(UIPopoverController &popover)
{
    UIView &content = *popover.contentViewController()->view();
    // The focus may be anywhere in the window, or nowhere. Only a text field inside the popover
    // counts as typing; a focused button, or a field behind the popover, doesn't hold up the
    // closing.
    const auto *const field = content.window() ? dynamic_cast<UIView *>(content.window()->firstResponder()) : nullptr;
    const bool isTyping = field && field->isDescendantOf(&content) && (field->accessibilityTraits() & TraitTextField);
    if (isTyping)
        content.endEditing(true);
    return !isTyping;
}

void IPadViewController::popoverControllerDidDismissPopover(UIPopoverController &popover)
{
    // A late report from an earlier popover mustn't clear the one that has replaced it.
    if (&popover == currentPopover_.get())
        currentPopover_.reset();
}

// The popover stays open, so that what was typed in it and the keyboard are kept.
void IPadViewController::viewWillTransitionToSize(const QSizeF &size,
                                                  UIViewControllerTransitionCoordinator &coordinator)
{
    UIViewController::viewWillTransitionToSize(size, coordinator);
    // The popover is moved in the completion and not during the animation, when its source has
    // reached its new place. It is left alone if another screen is presented by then.
    coordinator.animateAlongsideTransition({}, guarded(this, [this](const auto &) {
                                               if (currentPopover_ && !presentedViewController())
                                                   currentPopover_->reposition();
                                           }));
}

// Sheets

bool presentInSheet(UIViewController &from, const ScreenFactory &make, UIModalPresentationStyle style)
{
    // May be null if no tablet screen encloses the controller; the sheet then opens without a
    // delegate.
    IPadViewController *owner = enclosingTabletScreen(from);
    if (owner)
        owner->hidePopover();
    // The sheet is built inside the callback, so make() runs only if presentScreen() asks for the
    // screen.
    return presentScreen(from, [&] {
        const auto sheet = std::make_shared<IPadModelViewController>(make());
        sheet->setModalPresentationStyle(style);
        sheet->setModelDelegate(owner);
        return sheet;
    });
}

// Null also while the sheet is on its way out, so that reloads don't reach a screen that is
// closing.
std::shared_ptr<IPadModelViewController> IPadViewController::currentModelVC() const
{
    const auto sheet = std::dynamic_pointer_cast<IPadModelViewController>(presentedViewController());
    return sheet && !sheet->isBeingDismissed() ? sheet : nullptr;
}

IPadViewController *IPadViewController::screenInSheet() const
{
    const auto sheet = currentModelVC();
    // The root of a sheet needn't be a tablet screen, in which case the result is null as well.
    return sheet ? dynamic_cast<IPadViewController *>(sheet->rootViewController().get()) : nullptr;
}

// By itself this only forwards the call. With a sheet above a sheet it travels through both and
// ends at the screen that has none, as do the two reloads below.
void IPadViewController::reloadHotels()
{
    if (IPadViewController *screen = screenInSheet())
        screen->reloadHotels();
}

void IPadViewController::reloadPrices()
{
    if (IPadViewController *screen = screenInSheet())
        screen->reloadPrices();
}

void IPadViewController::reloadUnits()
{
    if (IPadViewController *screen = screenInSheet())
        screen->reloadUnits();
}

IPadViewController *enclosingTabletScreen(UIViewController &controller)
{
    // The search begins with the controller itself, so a tablet screen finds itself and not one of
    // its parents.
    for (UIViewController *each = &controller; each; each = each->parentViewController()) {
        if (auto *screen = dynamic_cast<IPadViewController *>(each))
            return screen;
    }
    return nullptr;
}
