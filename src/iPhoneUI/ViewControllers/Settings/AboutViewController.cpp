/*
 * Shows the web page about the company, with the version in the navigation bar and a strip with
 * the build number along the bottom. Loading starts when the view appears or the language changes,
 * and both the finished and the failed load end in showBarItems, which restores the bar. didLoad_
 * links these steps: it is cleared when a load starts and set only when one finishes.
 */
#include "iPhoneUI/ViewControllers/Settings/AboutViewController.h"

#include "Core/Networking/ServerURLFunctions.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Storage/Bundle.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Web/UIWebView.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Navigation/SideMenuInteraction.h"

// "5.12" of "5.12-beta"
static QString releasedVersion()
{
    const QString version = Bundle::main()->shortVersion();
    const auto suffix = version.indexOf('-');
    // indexOf returns -1 when there is no hyphen, and the version is then used whole. For
    // "5.12-beta" it returns 4, and the first four characters are "5.12".
    return suffix > 0 ? version.left(suffix) : version;
}

static std::shared_ptr<UIView> makeBuildView()
{
    const auto label = styledLabel("b. " + Bundle::main()->buildNumber(), resvanaBodySmall(), resvanaGrayColor());
    label->setTextAlignment(TextAlignment::Center);
    // Only the height of 28 matters here: viewDidLayoutSubviews reads it back and supplies the
    // position and width.
    const auto strip = std::make_shared<UIView>(QRectF(0, 0, 0, 28));
    strip->setBackgroundColor(resvanaGrayColor05());
    addFillingSubview(*strip, label);
    return strip;
}

// The base class gets an empty address because reloadURL requests the page itself, in the language
// current at that time.
AboutViewController::AboutViewController() : WebViewController(QUrl())
{
    const auto version = styledLabel("v " + releasedVersion(), resvanaSystemSeventeen(), Qt::white);
    version->sizeToFit();
    versionButton_ = std::make_shared<UIBarButtonItem>(version);
    if (Device::isTablet())
        setPreferredContentSize({320, 500});
}

void AboutViewController::viewDidLoad()
{
    // Remembered before the base class sets up its view, so that showBarItems can put this item
    // back later.
    closeItem_ = Device::isTablet() ? navigationItem(*this).leftBarButtonItem() : nullptr;
    WebViewController::viewDidLoad();
    // Without a build number buildView_ stays null, and viewDidLayoutSubviews leaves the page's
    // insets alone.
    if (!Bundle::main()->buildNumber().isEmpty())
        view()->addSubview(buildView_ = makeBuildView());
}

// The page's address depends on the language.
void AboutViewController::reloadURL()
{
    showTranslation(*this, "about");
    // Stays false if the load fails, so the next viewWillAppear tries again.
    didLoad_ = false;
    navigationItem(*this).setRightBarButtonItem(nullptr); // makes room for the activity indicator
    webView().loadRequest({.url = ServerURLFunctions::aboutPageURL()});
    showBarItems();
}

void AboutViewController::viewWillAppear(bool animated)
{
    WebViewController::viewWillAppear(animated);
    GoogleAnalyticsHelper::trackScreen("About Page");
    EventLog::skrell("open_about_page");
    // Coming back to a loaded page, or to one still loading, doesn't start another request.
    if (!didLoad_ && !webView().isLoading())
        reloadURL();
}

void AboutViewController::viewDidLayoutSubviews()
{
    WebViewController::viewDidLayoutSubviews();
    if (!buildView_)
        return;
    // With a bottom inset of 34 this is 28 + 34 = 62: the strip starts 62 above the view's bottom
    // edge and ends where the inset begins. The page gets the same 62 as its bottom inset, so its
    // last lines can scroll clear of the strip.
    const double height = buildView_->bounds().height() + barInsets().bottom;
    buildView_->setFrame(
        {0, view()->bounds().height() - height, view()->bounds().width(), buildView_->bounds().height()});
    UIEdgeInsets insets = webView().scrollView()->contentInset();
    insets.bottom = height;
    webView().scrollView()->setContentInset(insets);
}

// The page's own history begins at the page about the company, in whichever language it was loaded first.
void AboutViewController::showBarItems()
{
    UINavigationItem &item = navigationItem(*this);
    // The version appears only once loading is over and the place on the right is free.
    if (!webView().isLoading() && !item.rightBarButtonItem())
        item.setRightBarButtonItem(versionButton_);
    // Further into the page's history the left item stays as it is, leaving room for a way back.
    if (webView().canGoBack() && webView().request().url != ServerURLFunctions::aboutPageURL())
        return;
    // On phones this clears the left item before the side menu's button is installed.
    item.setLeftBarButtonItem(closeItem_);
    installSideMenuBarButtonItem(*this);
}

void AboutViewController::webViewDidFinishLoad(UIWebView &view)
{
    WebViewController::webViewDidFinishLoad(view);
    didLoad_ = true;
    showTranslation(*this, "about");
    showBarItems();
}

void AboutViewController::webViewDidFailLoad(UIWebView &view, const Error &error)
{
    WebViewController::webViewDidFailLoad(view, error);
    showBarItems();
}
