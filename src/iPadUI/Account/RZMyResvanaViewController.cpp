/*
 * Builds the account hub as a table whose rows each pair a function that makes the cell with one
 * that opens the row's screen. reload() rebuilds all sections from the current account, wishlist
 * and build settings, and the table callbacks then look rows up by index in sections_. It runs on
 * load, on each appearance, and when the language, the account or the number of unseen
 * reservations changes. accountChanged() also closes the profile or sign-in screen that
 * showAccount() opened, using wasSignedIn_ and showsAccount_ to tell whether that is needed.
 */
#include "iPadUI/Account/RZMyResvanaViewController.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/ServerURLFunctions.h"
#include "Core/Stores/Wishlists/WishListService.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/IconGlyph.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "Platform/Containers/Navigation/SpokenTitle.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Badges/MonochromicBadgeIndicator.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"
#include "UI/DesignSystem/Buttons/RZCallToActionButton.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Icons/Wordmark.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Guides/GuidesMenuTitle.h"
#include "UI/Loyalty/Banners/RZLumaroProfileDescriptionView.h"
#include "UI/Loyalty/RZLumaroBrandingProvider.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Navigation/Routes/AccountRoutes.h"
#include "UI/Navigation/Routes/GuideRoutes.h"
#include "UI/Navigation/Routes/HelpRoutes.h"
#include "UI/Navigation/Routes/LoyaltyRoutes.h"
#include "UI/Navigation/Routes/RecentsRoutes.h"
#include "UI/Navigation/Routes/ReviewRoutes.h"
#include "UI/Navigation/Routes/TripRoutes.h"
#include "UI/Navigation/Routes/WishlistRoutes.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/Web/WebViewController.h"
#include "iPadUI/Root/TabletMenuState.h"

namespace {

// Shared by the hub, the sign-up page and the loyalty introduction, so that the popover can keep
// its size when one of them is pushed.
constexpr QSizeF popoverSize(415, 600);

RZUserProfileService &account()
{
    return RZUserProfileService::instance();
}

UIImage hubIcon(const QString &glyph)
{
    return iconImage(glyph, 22, resvanaBrightBlueColor());
}

std::shared_ptr<UITableViewCell> hubCell(const QString &text, const QString &glyph,
                                         UITableViewCellStyle style = UITableViewCellStyle::Default)
{
    auto cell = std::make_shared<UITableViewCell>(style);
    cell->setAccessoryType(UITableViewCellAccessoryType::DisclosureIndicator);
    cell->textLabel()->setText(text);
    cell->textLabel()->setTextColor(resvanaBrightBlueColor());
    cell->imageView()->setImage(hubIcon(glyph));
    return cell;
}

// The text is translated when the cell is made, not when the row is listed. Tag and glyph are
// captured by value because the maker outlives this call.
std::function<std::shared_ptr<UITableViewCell>()> hubCellMaker(TranslationTag title, const QString &glyph)
{
    return [=] { return hubCell(translatedStringForTag(title), glyph); };
}

std::shared_ptr<UITableViewCell> makeLoyaltyCell()
{
    auto cell = std::make_shared<UITableViewCell>();
    // This removes the highlight only. A tap still selects the row and opens the introduction.
    cell->setSelectionStyle(UITableViewCellSelectionStyle::None);
    addFillingSubview(*cell->contentView(), std::make_shared<RZLumaroProfileDescriptionView>());
    return cell;
}

} // namespace

RZMyResvanaViewController::RZMyResvanaViewController()
    : tableView_(std::make_shared<UITableView>(QRectF({}, popoverSize), UITableViewStyle::Grouped)),
      footerButton_(std::make_shared<RZCallToActionButton>())
{
    setPreferredContentSize(popoverSize);
    setEdgesForExtendedLayout({});
    navigationItem(*this).setTitleView(makeWordmark());
    // This titles the button that leads back here from a pushed screen, and is not shown on the
    // hub itself.
    navigationItem(*this).setBackBarButtonItem(barButton("back"));
}

RZMyResvanaViewController::~RZMyResvanaViewController() = default;

void RZMyResvanaViewController::viewDidLoad()
{
    tableView_->setBackgroundColor(resvanaGrayColor05());
    tableView_->setDataSource(this);
    tableView_->setDelegate(this);
    showTranslation(*footerButton_, "create_account");
    footerButton_->onTap([this] { createNewAccount(); });
    footer_ = std::make_shared<UIView>();
    footer_->setBackgroundColor(Qt::white);
    addFillingSubview(*footer_, footerButton_, {8, 8, 8, 8});
    addFillingSubview(*view(), columnOf({tableView_, footer_}));
    // With the insets of 8 above and below, the footer needs a height of 60.
    activate({footerButton_->height() == 44});

    // Taken before subscribing, so that the first notification is compared with the state at load.
    wasSignedIn_ = account().isAuthenticated();
    // The callbacks use `this`. changes_ is the last member and so is destroyed before the
    // sections and views that they reach.
    changes_.on(UserProfileChangedNotification, [this] { accountChanged(); });
    changes_ += TabletMenuState::shared().observe("notViewedResvanas", [this] { reload(); });
    reload();
}

void RZMyResvanaViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    GoogleAnalyticsHelper::trackScreen("My Resvana");
    // The hub is on top again, so no profile or sign-in screen is left for accountChanged() to
    // close.
    showsAccount_ = false;
    reload();
}

void RZMyResvanaViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    EventLog::skrell("myresvana_accessed");
}

void RZMyResvanaViewController::reload()
{
    // Set on each reload because a language change arrives here too.
    setSpokenTitle(*this, translatedStringForTag("tablet_menu_account"));
    footer_->setHidden(account().isAuthenticated());
    sections_ = {accountSection(), collectionsSection(), customerCareSection()};
    // The table's section numbers are indexes into sections_, so empty sections must go before
    // reloadData() asks for the counts.
    std::erase_if(sections_, [](const Section &section) { return section.rows.empty(); });
    tableView_->reloadData();
}

void RZMyResvanaViewController::accountChanged()
{
    const bool isSignedIn = account().isAuthenticated();
    UINavigationController *navigation = navigationController(*this);
    // The exchange stands first so that wasSignedIn_ is updated even if the other conditions fail.
    // A notification that leaves the user signed in compares true with true and only reloads the
    // rows.
    if (std::exchange(wasSignedIn_, isSignedIn) != isSignedIn && showsAccount_ && navigation) {
        auto stack = navigation->viewControllers();
        // After an expired session, the user may return to what is open above the profile.
        if (isSignedIn || isShared(*stack.back()))
            stack.resize(1);
        else
            stack.erase(stack.begin() + 1);
        showsAccount_ = false;
        navigation->setViewControllers(stack, true);
    }
    reload();
}

// Account

RZMyResvanaViewController::Section RZMyResvanaViewController::accountSection()
{
    Section section{"my_account_ios"_tag, {{[this] { return makeAccountCell(); }, [this] { showAccount(); }}}};
    // The loyalty row needs both a member's account and the branding switch for the iPad. The
    // account row above it is listed in any case, so this section is never empty.
    if (account().isLumaro() && RZLumaroBrandingProvider::easyLumaroProductAccessOnIpad())
        section.rows.push_back(
            {makeLoyaltyCell,
             [this] { open(*this, LumaroIntroductionRoute{.isPushed = true, .preferredContentSize = popoverSize}); }});
    return section;
}

std::shared_ptr<UITableViewCell> RZMyResvanaViewController::makeAccountCell()
{
    const bool isSignedIn = account().isAuthenticated();
    // Until a profile is present, the e-mail address of the login stands in for the name. While
    // signed out, the result is not used and the cell reads "login".
    const QString name = account().userProfile() ? account().userProfile()->displayName() : account().authEmail();
    auto cell =
        hubCell(isSignedIn ? name : translatedStringForTag("login"), "ricon-avatar", UITableViewCellStyle::Subtitle);
    if (account().isLumaro()) {
        showTranslation(*cell->detailTextLabel(), "dashboard_lumaro_02");
        cell->detailTextLabel()->setFont(resvanaBodySmallerLight());
        cell->detailTextLabel()->setTextColor(resvanaNavyBlueColor());
        // Zero lifts the limit on lines, so a long translation wraps instead of being cut off.
        cell->detailTextLabel()->setNumberOfLines(0);
    }
    avatar_.style = RZUserProfileAvatarStyle::defaultStyle();
    // Both placeholders use the row's own icon, so the row looks the same with or without a login
    // until a picture arrives.
    avatar_.style.defaultAvatarImage = avatar_.style.defaultAuthenticatedImage = hubIcon("ricon-avatar");
    // The callback shares ownership of the cell, since a picture may arrive after a reload has
    // replaced it. It then changes the old cell and leaves the new one alone.
    avatar_.fetchUserIcon([cell](const UIImage &image) {
        cell->imageView()->setImage(image);
        cell->setNeedsLayout(); // a downloaded picture has another size than the icon
    });
    return cell;
}

void RZMyResvanaViewController::showAccount()
{
    RZCrashlyticsWrapper::setSelector("showAccount", *this);
    // Set before the screen opens, so that an account change from then on finds the mark and
    // closes the screen.
    showsAccount_ = true;
    if (account().isAuthenticated())
        open(*this, ProfileRoute{});
    else
        open(*this, SignInRoute{.finished = [](bool) {}, .isPushed = true}); // accountChanged() closes it
}

void RZMyResvanaViewController::createNewAccount()
{
    EventLog::skrell("create_account_clicked");
    // The sign-up form is a web page, so without a connection a message is shown and nothing is
    // pushed.
    if (!ApplicationServices::shared().online())
        return showMessage(translatedStringForTag("network_error_message"), translatedStringForTag("network_error"));
    RZCrashlyticsWrapper::setSelector("createNewAccount", *this);
    pushScreen(*this, [] {
        const auto page = std::make_shared<WebViewController>(ServerURLFunctions::signUpPageURL());
        page->setPreferredContentSize(popoverSize);
        return page;
    });
}

// Collections

RZMyResvanaViewController::Section RZMyResvanaViewController::collectionsSection()
{
    using List = RecentsListRoute::List;
    Section section{"my_preferences_ios"_tag, {}};
    section.rows.push_back({[this] { return makeReservationsCell(); }, [this] { open(*this, MyResvanasRoute{}); }});
    section.rows.push_back({hubCellMaker("reviews_ios_review_sidebar"_tag, IconGlyph::comments),
                            [this] { open(*this, MyReviewsRoute{}); }});
    // Either this row or the favorites list further down is shown, never both. Each comes right
    // after the reviews, so the heart keeps its place in the menu.
    if (WishListService::instance()->useWishlist())
        section.rows.push_back(
            {hubCellMaker("ios_sidebar_menu_lists"_tag, "ricon-heart"), [this] { open(*this, MyWishlistsRoute{}); }});
    // The route hands the finished screen to the callback, which titles it and pushes it from the
    // hub. The row's function copies list and title because it runs after this method has
    // returned.
    const auto addList = [&](List list, TranslationTag title, const QString &glyph) {
        section.rows.push_back({hubCellMaker(title, glyph), [this, list, title] {
                                    open(*this, RecentsListRoute{list, [this, title](const auto &screen) {
                                                                     screen->setTitle(translatedStringForTag(title));
                                                                     pushScreen(*this, [&] { return screen; });
                                                                 }});
                                }});
    };
    if (!WishListService::instance()->useWishlist())
        addList(List::Favorites, "my_favourite_hotels_ios"_tag, "ricon-heart");
    addList(List::Viewed, "ios_sidebar_menu_viewed"_tag, "ricon-clock");
    addList(List::Searches, "ios_sidebar_menu_searched"_tag, "ricon-search");
    // hubCellMaker() would fix the tag when the row is listed. Here guidesMenuTitle() is asked
    // each time the cell is made.
    section.rows.push_back({[] { return hubCell(translatedStringForTag(guidesMenuTitle()), "ricon-guide"); },
                            [this] { open(*this, CityGuidesListRoute{}); }});
    section.rows.push_back(
        {hubCellMaker("secret_deals"_tag, "ricon-tag"), [] { RZUI::shared().openScreen("gta-secret-deals"); }});
    return section;
}

std::shared_ptr<UITableViewCell> RZMyResvanaViewController::makeReservationsCell()
{
    auto cell = hubCell(translatedStringForTag("ios_sidebar_menu_resvanas"), "ricon-suitcase");
    // Without unseen reservations the cell has no badge and no accessibility value.
    if (const int count = TabletMenuState::shared().notViewedResvanas(); count > 0) {
        const auto badge = std::make_shared<MonochromicBadgeIndicator>();
        badge->setFillColor(resvanaNavyBlueColor03());
        badge->setBadgeValue(count);
        // The constraints below need a fixed size, so the badge is measured after its value is
        // set. A longer number can give a wider badge.
        const QSizeF size = badge->sizeThatFits({});
        addConstrainedSubviews(*cell->contentView(), {badge});
        activate({badge->width() == size.width(), badge->height() == size.height(),
                  badge->trailing() == cell->contentView()->trailing() - 8,
                  badge->centerY() == cell->contentView()->centerY()});
        // Lets a screen reader tell the number along with the row's title.
        cell->setAccessibilityValue(QString::number(count));
    }
    return cell;
}

// Customer care

RZMyResvanaViewController::Section RZMyResvanaViewController::customerCareSection()
{
    Section section{"cuca_section_ios"_tag, {}};
    section.rows.push_back({hubCellMaker("cuca_title"_tag, "ricon-questionhelp"), [this] {
                                EventLog::skrell("cuca_page_open");
                                open(*this, CustomerCareRoute{});
                            }});
    // The component catalogue is listed in development builds only.
    if (isDevelopmentBuild)
        section.rows.push_back(
            {hubCellMaker("components"_tag, "ricon-settings"), [] { RZUI::shared().openScreen("components"); }});
    return section;
}

// Table

const RZMyResvanaViewController::Row &RZMyResvanaViewController::rowAt(const IndexPath &path) const
{
    // at() throws for a path that no longer fits sections_, instead of reading past its end. The
    // reference is valid until the next reload().
    return sections_.at(size_t(path.section)).rows.at(size_t(path.row));
}

int RZMyResvanaViewController::tableViewNumberOfRowsInSection(UITableView &, int section)
{
    return int(sections_.at(size_t(section)).rows.size());
}

std::shared_ptr<UITableViewCell> RZMyResvanaViewController::tableViewCellForRowAtIndexPath(UITableView &,
                                                                                           const IndexPath &path)
{
    return rowAt(path).makeCell();
}

QString RZMyResvanaViewController::tableViewTitleForHeaderInSection(UITableView &, int section)
{
    return translatedStringForTag(sections_.at(size_t(section)).title);
}

void RZMyResvanaViewController::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    table.deselectRowAtIndexPath(path, true);
    // Copied because the action may lead to reload(), which replaces sections_ and would destroy
    // the function while it runs.
    const auto open = rowAt(path).open;
    open();
}
