/*
 * Gives the pass's screens their common frame: the navigation bar is hidden while one is showing,
 * and a close button of the screen's own takes its place. A subclass builds its content in
 * viewDidLoad and hands it to showContent once, as each call adds another scroller and button. The
 * close button and the accessibility escape gesture both end in close. The free functions build
 * the buttons that go into the content.
 */
#include "iPhoneUI/ViewControllers/AttractionPass/AttractionPassScreen.h"

#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/IconButton.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/NavigationSteps.h"

void AttractionPassScreen::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    if (auto *navigation = navigationController(*this))
        navigation->setNavigationBarHidden(true);
}

void AttractionPassScreen::viewWillDisappear(bool animated)
{
    UIViewController::viewWillDisappear(animated);
    // The bar belongs to the navigation controller and not to this screen, so it would stay hidden
    // for the next one.
    if (auto *navigation = navigationController(*this))
        navigation->setNavigationBarHidden(false);
}

// Returning true tells the system that the gesture has been handled.
bool AttractionPassScreen::accessibilityPerformEscape()
{
    close();
    return true;
}

void AttractionPassScreen::close()
{
    popOrDismiss(*this);
}

void AttractionPassScreen::showContent(const std::shared_ptr<UIView> &content, const QColor &background,
                                       const QColor &closeColor)
{
    constexpr double statusBar = 20, widestColumn = 540;
    const auto scroller = std::make_shared<UIScrollView>();
    const auto closing = closeButton(resvanaFontWithSize(20), closeColor);
    closing->onTap([this] { close(); });
    view()->setBackgroundColor(background);
    addFillingSubview(*view(), scroller);
    addConstrainedSubviews(*scroller, {content});
    // Added after the scroller, so that the button lies above it, and constrained to the view, so
    // that it stays put while the content scrolls.
    addConstrainedSubviews(*view(), {closing});
    // Pinning the content's top and bottom to the scroller sets the scrollable height. The equal
    // width gives way to the limit because of its lower priority: a view 320 wide gets a column of
    // 320, and one 768 wide gets 540 in the centre, with 114 free on each side. Short content is
    // stretched to the view's height less 20.
    activate({content->top() == scroller->top(), content->bottom() == scroller->bottom(),
              content->centerX() == view()->centerX(), content->leading() >= scroller->leading(),
              (content->width() == view()->width()).withPriority(750), content->width() <= widestColumn,
              content->height() >= view()->height() - statusBar, closing->top() == view()->top() + statusBar,
              closing->leading() == view()->leading() + 5, closing->width() == 44, closing->height() == 44});
}

std::shared_ptr<UIButton> attractionPassButton(TranslationTag title, std::function<void()> tapped)
{
    const auto button = std::make_shared<UIButton>();
    showTranslation(*button, title);
    button->titleLabel()->setFont(resvanaTitleMedium());
    button->setTitleColor(Qt::white);
    button->setBackgroundColor(resvanaBrightBlueColor());
    button->layer()->setCornerRadius(4);
    button->onTap(std::move(tapped));
    activate({button->height() >= 46});
    return button;
}

std::shared_ptr<UIButton> attractionPassLink(TranslationTag title, const QColor &color, std::function<void()> tapped)
{
    const auto button = std::make_shared<UIButton>();
    showTranslation(*button, title);
    button->titleLabel()->setFont(resvanaSubtitle());
    button->setTitleColor(color);
    button->onTap(std::move(tapped));
    activate({button->height() >= 46});
    return button;
}
