/*
 * Turns a notification's landmarks into a page with up to three recommendations. The constructor
 * converts them and starts fetching the guide, so a later tap has less to wait for. loadView()
 * fills the page and connects its table and buttons to this controller, which answers the table's
 * questions from recommendations_. A tap on a row or on the button below goes to guideProvider_,
 * which opens the guide on top of this screen.
 */
#include "iPhoneUI/ViewControllers/Destination/Attractions/RZAttractionsNotificationViewController.h"

#include "Core/Account/UserGreeting.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/WebURL.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Controls/UIButton.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/RZInsetLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/Destination/Attractions/RZAttractionListTableViewCell.h"
#include "iPhoneUI/ViewControllers/Destination/Attractions/RZAttractionNotificationView.h"

// Limits the rows and also divides the table's height, so the rows can't outgrow a table that
// doesn't scroll.
static constexpr int shownRecommendations = 3;

static std::shared_ptr<UILabel> recommendationTag(const QString &text)
{
    const auto tag = badgeLabel(resvanaBodyMedium(), resvanaYellowColor(), {4, 5, 4, 5}, 3);
    tag->setTextColor(resvanaNavyBlueColor()); // white is illegible on yellow
    tag->setText(text);
    return tag;
}

// The notification must carry a reservation, but its hotel may be missing: then the city of an
// empty hotel is used. The provider gets this screen as a weak reference, so the two don't keep
// each other alive.
RZAttractionsNotificationViewController::RZAttractionsNotificationViewController(
    const AttractionRecommendationsRoute &notification)
    : notification_(notification),
      recommendations_(RZNotificationRecommendation::fromLandmarks(notification.landmarks)),
      guideProvider_(orEmpty(notification.resvana->hotel).city_id, this)
{
}

void RZAttractionsNotificationViewController::loadView()
{
    // Title and text fall back separately, so a notification with only one of them keeps it.
    const auto orDefault = [](const QString &text, const QString &usual) { return text.isEmpty() ? usual : text; };
    const auto page = std::make_shared<RZAttractionNotificationView>(
        orDefault(notification_.title, greetingOfUser()),
        orDefault(notification_.text, translatedStringForTag("ios_destination_os_notification_header")),
        webURL(QUrl(notification_.icon)));
    page->attractionTableView()->setDataSource(this);
    page->attractionTableView()->setDelegate(this);
    page->actionButton()->onTap([this] { guideProvider_.showCityGuideAttractionsList(); });
    page->closeButton()->onTap([this] { dismissViewController(true); });
    setView(page);
}

void RZAttractionsNotificationViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    // The page has its own close button, so the bar would be a second header. Shown without a
    // navigation controller, there is no bar to hide.
    if (auto *navigation = navigationController(*this))
        navigation->setNavigationBarHidden(true, animated);
}

void RZAttractionsNotificationViewController::viewWillDisappear(bool animated)
{
    UIViewController::viewWillDisappear(animated);
    // Brings the bar back for the guide's screens, which share the navigation controller and need
    // it to return here.
    if (auto *navigation = navigationController(*this))
        navigation->setNavigationBarHidden(false, animated);
}

int RZAttractionsNotificationViewController::tableViewNumberOfRowsInSection(UITableView &, int)
{
    // Five recommendations give three rows, two give two, and none leaves the table empty.
    return std::min(int(recommendations_.size()), shownRecommendations);
}

std::shared_ptr<UITableViewCell>
RZAttractionsNotificationViewController::tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path)
{
    // Within range, because the number of rows never exceeds the number of recommendations.
    const RZNotificationRecommendation &recommendation = recommendations_[size_t(path.row)];
    RZAttractionListTableViewCell::Content content{
        recommendation.title, recommendation.text, {}, recommendation.imageURL};
    // Only the first tag is shown. Without one, the list stays empty and the cell hides its row of
    // tags.
    if (!recommendation.tags.isEmpty())
        content.tags = {recommendationTag(recommendation.tags.first())};
    // A new cell each time instead of a reused one, which costs little with three rows at most.
    return std::make_shared<RZAttractionListTableViewCell>(resvanaTitleLight(), content);
}

double RZAttractionsNotificationViewController::tableViewHeightForRowAtIndexPath(UITableView &table, const IndexPath &)
{
    // Always a third, even with fewer rows: a table 336 high has rows of 112, and two of them
    // leave the last 112 empty.
    return table.bounds().height() / shownRecommendations;
}

void RZAttractionsNotificationViewController::tableViewDidSelectRowAtIndexPath(UITableView &table,
                                                                               const IndexPath &path)
{
    // Clears the highlight right away, so the row isn't still selected when the user comes back or
    // when no guide opens.
    table.deselectRowAtIndexPath(path, true);
    guideProvider_.showCityGuidePage(recommendations_[size_t(path.row)].itemId, GuidePlaceKind::Landmark);
}
