/*
 * Runs the page of one city: a table under a photo header, with a button fixed at the bottom that
 * leads to a search. load() requests the content, and pageChanged() answers with either showPage()
 * or a footer that offers to load again. showPage() stores a function for each block that has
 * content, and the table calls it when the row is first needed, so these functions can count on
 * loader_ having content. The chosen month comes from the route, the month picker or the current
 * search, and decides the dates that the button passes on.
 */
#include "iPhoneUI/ViewControllers/Discovery/City/RZCityViewController.h"

#include "Core/DataModel/Locations/City.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Discovery/DestinationFavorites.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/Strings/DiscoveryStrings.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZDestinationDiscoveryTracking.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/RUIButton.h"
#include "UI/DesignSystem/Buttons/RZCallToActionButton.h"
#include "UI/DesignSystem/Icons/RZFavoritesIcon.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Shapes/HorizontalLine.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/SearchRoutes.h"
#include "UI/Presentation/NavigationSteps.h"
#include "iPhoneUI/ViewControllers/Discovery/City/CityHeader.h"
#include "iPhoneUI/ViewControllers/Discovery/City/CityMapView.h"
#include "iPhoneUI/ViewControllers/Discovery/City/CityPopups.h"
#include "iPhoneUI/ViewControllers/Discovery/City/MonthPicker.h"
#include "iPhoneUI/ViewControllers/Discovery/Favorites/FavoritesMenuViewController.h"
#include "iPhoneUI/ViewControllers/Discovery/Views/IconLine.h"
#include "iPhoneUI/ViewControllers/Discovery/Views/PageLoading.h"
#include "iPhoneUI/ViewControllers/Discovery/Views/PlacePhotoView.h"
#include "iPhoneUI/ViewControllers/Discovery/Views/PlaceStrip.h"
#include "iPhoneUI/ViewControllers/Discovery/Views/SectionTitle.h"

// The bar's layout and the table's footer both use these sizes, so that the footer's space matches
// the bar.
static constexpr double sideMargin = 16, barMargin = 10, buttonHeight = 48;
static constexpr int monthsInYear = 12;

RZCityViewController::RZCityViewController(CityPageRoute page)
    : page_(std::move(page)), table_(std::make_shared<UITableView>()),
      header_(std::make_shared<CityHeader>(*page_.city, page_.photo)),
      callToActionButton_(std::make_shared<RZCallToActionButton>())
{
    // A month outside 1 to 12, such as 0, leaves chosenMonth_ empty, and month() then falls back
    // to the check-in month.
    if (page_.month >= 1 && page_.month <= monthsInYear)
        chosenMonth_ = page_.month;
    setTitle(page_.city->string());
}

RZCityViewController::~RZCityViewController() = default;

void RZCityViewController::viewDidLoad()
{
    table_->setBackgroundColor(Qt::white);
    table_->setSeparatorStyle(UITableViewCellSeparatorStyle::None);
    table_->setEstimatedRowHeight(200);
    table_->setTableHeaderView(header_);
    table_->setDataSource(this);
    table_->setDelegate(this);
    addFillingSubview(*view(), table_);
    callToActionButton_->setContentEdgeInsets({6, 12, 6, 12});
    callToActionButton_->titleLabel()->setNumberOfLines(2);
    callToActionButton_->titleLabel()->setTextAlignment(TextAlignment::Center);
    callToActionButton_->onTap([this] { callToAction(); });
    const auto bar = std::make_shared<UIView>(), line = horizontalLine(resvanaGrayColor04());
    bar->setBackgroundColor(Qt::white);
    // The order matters: coming after the table, the bar covers its rows, and the line and the
    // button lie on top of the bar.
    addConstrainedSubviews(*view(), {bar, line, callToActionButton_});
    // The bar takes its height from the button, so a title of two lines makes both grow. The bar
    // reaches the bottom of the view, while the button stays above the bottom layout guide.
    activate({
        bar->leading() == view()->leading(),
        bar->trailing() == view()->trailing(),
        bar->bottom() == view()->bottom(),
        bar->top() == callToActionButton_->top() - barMargin,
        line->leading() == bar->leading(),
        line->trailing() == bar->trailing(),
        line->top() == bar->top(),
        callToActionButton_->leading() == view()->leading() + sideMargin,
        callToActionButton_->trailing() == view()->trailing() - sideMargin,
        callToActionButton_->bottom() == bottomLayoutGuide()->top() - barMargin,
        callToActionButton_->height() >= buttonHeight,
    });
    favoriteChanges_ = DestinationFavorites::instance()->observe("favorites", [this] { showHeart(); });
    // The unit can change before the content has arrived, or when it has no weather. The month
    // picker observes the setting for itself.
    unitChanges_ = RZSettings::shared()->observe("useFahrenheit", [this] {
        if (loader_.content() && loader_.content()->weather)
            header_->showWeather(*loader_.content()->weather);
    });
    showHeart();
    load();
    RZDestinationDiscoveryTracking::trackCityPageOpened();
}

void RZCityViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    // This counts each appearance, also on the way back from another screen, whereas viewDidLoad()
    // tracks the opening of the page once.
    GoogleAnalyticsHelper::trackScreen("City Page");
}

void RZCityViewController::willMoveToParentViewController(UIViewController *parent)
{
    UIViewController::willMoveToParentViewController(parent);
    hideBackButtonTitle(*this, parent);
}

void RZCityViewController::languageDidChange()
{
    // The heart's spoken label is translated when the button is made, so it has to be made again,
    // and the page's texts are requested anew.
    showHeart();
    load();
}

// Content

void RZCityViewController::load()
{
    // Until the content is there, name() gives the location's own name; showPage() sets the title
    // again with the fetched one.
    callToActionButton_->setTitle(localizedIosCityPageCallToActionButtonTitle(name()));
    loader_.load(cityPage(page_.city->ID(), page_.themeId), [this](const Error &error) { pageChanged(error); });
    // Checked after the call to load(), so content that is already there is not covered by a
    // loading sheet.
    if (!loader_.content())
        loadingSheet_ = showPageLoading(*this);
}

void RZCityViewController::pageChanged(const Error &error)
{
    loadingSheet_.hide();
    if (!error)
        return showPage();
    // Rows from an earlier load stay in place, as only the footer changes. The next successful
    // load replaces it in showPage().
    table_->setTableFooterView(problemFooter(error, [this] { load(); }));
}

QString RZCityViewController::name() const
{
    const auto &content = loader_.content();
    // Both the content and its description can be missing, and an empty title counts as missing
    // too.
    const QString title = content ? orEmpty(content->description).title : QString();
    return title.isEmpty() ? page_.city->string() : title;
}

RZJSONList<RZJSONDestinationEndorsment> RZCityViewController::endorsements() const
{
    // Entries that are absent or can't be read give an empty list, so showPage() leaves the
    // section out. The content must be loaded before this is called.
    return RZJSONWrapper::fromJSONArray<RZJSONDestinationEndorsment>(loader_.content()->dest_info["endorsements"])
        .value_or(RZJSONList<RZJSONDestinationEndorsment>());
}

void RZCityViewController::showPage()
{
    const RZJSONDestinationDetails &page = *loader_.content();
    setTitle(name());
    header_->show(page);
    callToActionButton_->setTitle(localizedIosCityPageCallToActionButtonTitle(name()));
    // The footer is 48 + 2 * 10 + 16 = 84 high, so the last row can be scrolled clear of the bar.
    table_->setTableFooterView(
        std::make_shared<UIView>(QRectF(0, 0, 0, buttonHeight + 2 * barMargin + sideMargin))); // under the button
    // The old picker and cells show the old content, so they are dropped and made anew.
    // chosenMonth_ is kept, and the new picker opens on the same month.
    months_ = nullptr;
    sections_.clear();
    // The order of the calls to add() is the order of the rows. Nothing is built here, only the
    // functions are stored.
    const auto add = [this](bool hasContent, std::function<std::shared_ptr<UIView>()> make) {
        if (hasContent)
            sections_.push_back({std::move(make)});
    };
    const QString description = orEmpty(page.description).description;
    add(!description.isEmpty(),
        [description] { return styledLabel(description, resvanaSubtitle(), resvanaGrayColor01(), 0); });
    // The picker takes a month's position as its number and looks up the chosen one directly, so
    // an incomplete year is left out altogether.
    add(page.when_to_go.size() == monthsInYear, [this] { return makeMonths(); });
    add(!endorsements().empty(), [this] { return makeEndorsements(); });
    add(page_.city->hasCoordinate(), [this] {
        const auto map = std::make_shared<CityMapView>(std::static_pointer_cast<const City>(page_.city));
        activate({map->height() == 170});
        return map;
    });
    add(!page.reviews.empty(), [this] { return makeReviews(); });
    add(!page.attractions.empty(), [this] { return makeAttraction(); });
    add(!page_.similarPlaces.empty(), [this] { return makeSimilarPlaces(); });
    table_->reloadData();
}

std::shared_ptr<UITableViewCell> RZCityViewController::tableViewCellForRowAtIndexPath(UITableView &,
                                                                                      const IndexPath &path)
{
    Section &section = sections_.at(size_t(path.row));
    // A cell is made once and stays with its section instead of being reused for other rows, so a
    // block keeps its state, such as the selected month, while it is scrolled out of sight.
    if (!section.cell) {
        const auto content = section.make();
        // A strip of places gets no margin here, so it can run from edge to edge.
        const double margin = std::dynamic_pointer_cast<PlaceStrip>(content) ? 0 : sideMargin;
        section.cell = std::make_shared<UITableViewCell>();
        section.cell->setSelectionStyle(UITableViewCellSelectionStyle::None);
        addFillingSubview(*section.cell->contentView(), content, {margin, margin, 8, margin});
    }
    return section.cell;
}

std::shared_ptr<UIView> RZCityViewController::makeEndorsements() const
{
    constexpr size_t most = 6, inRow = 2;
    std::vector<std::shared_ptr<UIView>> lines{sectionTitle(localizedIosCityPageEndorsementsLoveFor(name()))}, row;
    const auto endRow = [&] {
        // std::exchange hands the finished pair over and leaves row empty for the next one.
        lines.push_back(rowOf(std::exchange(row, {}), 12));
        std::static_pointer_cast<UIStackView>(lines.back())->setDistribution(UIStackViewDistribution::FillEqually);
    };
    for (const auto &endorsement : endorsements() | std::views::take(most)) {
        row.push_back(iconLine(endorsement->icon, endorsement->name, resvanaBrightBlueColor01()));
        row.back()->setIsAccessibilityElement(true);
        // The spoken text is a whole sentence with the number of travellers, which the visible
        // line doesn't show.
        row.back()->setAccessibilityLabel(
            localizedIosCityPageNTravelersRecommended(int(endorsement->count), name(), endorsement->name_for));
        if (row.size() == inRow)
            endRow();
    }
    // With an odd number, an empty view takes the second place, so the last line keeps half the
    // width. Five endorsements give three rows, the last with one line and a blank.
    if (!row.empty()) {
        row.push_back(std::make_shared<UIView>());
        endRow();
    }
    return columnOf(lines, 12);
}

std::shared_ptr<UIView> RZCityViewController::makeMonths()
{
    months_ = std::make_shared<MonthPicker>(loader_.content()->when_to_go, month());
    // Storing the month here lets it outlive the picker and reach callToAction(). The empty update
    // makes the table measure its rows again without making the cells anew.
    months_->monthChanged = [this] {
        chosenMonth_ = months_->month();
        table_->beginUpdates(); // the details of another month may be taller
        table_->endUpdates();
        GoogleAnalyticsHelper::trackEvent("Select month", "Destination Discovery", QString::number(months_->month()));
    };
    return months_;
}

std::shared_ptr<UIView> RZCityViewController::makeReviews()
{
    const RZJSONList<RZJSONDestinationReview> &reviews = loader_.content()->reviews;
    const QString title = localizedIosCityPageOtherTravelersThink(name());
    std::vector<std::shared_ptr<UIView>> parts{sectionTitle(title), makeCityReview(*reviews.front())};
    // The page shows only the first review, so the button to the full list appears when there are
    // more. showPage() has checked that there is at least one.
    if (reviews.size() > 1) {
        const auto all = std::make_shared<RUIButton>(RUIButtonStylePrimaryOutlined);
        showTranslation(*all, "ios_city_page_all_opinions");
        // The handler has its own copy of the list, as the content it came from may be replaced by
        // a later load.
        all->onTap([this, title, reviews] { presentCityReviews(*this, title, reviews); });
        parts.push_back(all);
    }
    return columnOf(parts, 12);
}

namespace {

// An attraction's photo with its name and type on it, which dims while pressed. The photo and the
// texts let touches through, so the whole card reacts to a tap.
class AttractionCard : public PressableControl
{
public:
    explicit AttractionCard(const RZJSONDestinationAttraction &attraction)
    {
        constexpr double height = 150, margin = 12;
        const auto photo = std::make_shared<PlacePhotoView>(QSizeF(400, height));
        photo->setUserInteractionEnabled(false);
        photo->setRounding(8);
        photo->showPhoto(photoOfAttraction(attraction));
        addFillingSubview(*this, photo);
        const auto texts = columnOf({styledLabel(attraction.name, resvanaTitleMedium(), Qt::white, 2),
                                     styledLabel(attraction.type_name, resvanaBody(), Qt::white)});
        texts->setUserInteractionEnabled(false);
        addConstrainedSubviews(*this, {texts});
        // The constant height hides the method of the same name, so the method needs this-> in
        // front.
        activate({
            this->height() == height,
            texts->leading() == leading() + margin,
            texts->trailing() == trailing() - margin,
            texts->bottom() == bottom() - margin,
        });
        setAccessibilityLabel(attraction.name + listSeparator() + attraction.type_name);
    }

private:
    void stateChanged() override { setAlpha(isHighlighted() ? 0.75 : 1); }
};

} // namespace

std::shared_ptr<UIView> RZCityViewController::makeAttraction()
{
    // front() needs a list that isn't empty, which showPage() checks before it adds this section.
    const auto attraction = loader_.content()->attractions.front();
    const auto card = std::make_shared<AttractionCard>(*attraction);
    card->onTap([this, attraction] { presentAttraction(*this, *attraction); });
    return columnOf({sectionTitle(translatedStringForTag("ios_city_page_do_not_miss")), card}, 10);
}

std::shared_ptr<UIView> RZCityViewController::makeSimilarPlaces()
{
    std::vector<PlaceCard> cards;
    for (const auto &place : page_.similarPlaces)
        cards.push_back({.place = place, .subtitle = place->countryCode().name()});
    const auto strip = std::make_shared<PlaceStrip>();
    // The next page gets the theme and the month that this page was opened with, not a month
    // picked here since.
    strip->show(localizedIosCityPageSuggestionsTitle(int(cards.size()), name()), cards, [this](const PlaceCard &card) {
        open(*this, CityPageRoute{.city = card.place, .themeId = page_.themeId, .month = page_.month});
    });
    return strip;
}

// Actions

void RZCityViewController::showHeart()
{
    const bool isLoved = DestinationFavorites::instance()->contains(page_.city->ufiWithType());
    // The button is made for one status, so each change of the favourites replaces it through the
    // observer set in viewDidLoad(). For the same reason the handler looks up the current button
    // when it is tapped instead of holding on to one.
    const auto heart = RZFavoritesIcon::barButtonItemForStatus(isLoved, [this] {
        toggleFavorite(*this, navigationItem(*this).rightBarButtonItem()->view(), {page_.city, page_.photo});
    });
    heart->view()->setAccessibilityLabel(translatedStringForTag(isLoved ? "ios_dest_recommend_remove_from_favorites"_tag
                                                                        : "ios_dest_recommend_add_to_favorites"_tag));
    navigationItem(*this).setRightBarButtonItem(heart);
}

int RZCityViewController::month() const
{
    // The check-in month isn't stored, so the page follows the current search until a month is
    // chosen.
    return chosenMonth_.value_or(Resvana::currentResvana()->checkin().month());
}

void RZCityViewController::callToAction()
{
    // Dates in that month are the user's own.
    const bool hasDates = month() == Resvana::currentResvana()->checkin().month();
    GoogleAnalyticsHelper::trackEvent("See properties", "Destination Discovery", QString::number(page_.city->ID()));
    EventLog::skrell("city_page_call_to_action", {{"ufi", page_.city->ID()}, {"month", month()}});
    RZDestinationDiscoveryTracking::trackCityPageLeftForProperties();
    // With a check-in in May, choosing May passes an empty date, as the user already has dates
    // there. Choosing July passes the first of the next July, or today if it is July now.
    open(*this,
         LandingPageRoute{
             .location = page_.city, .checkin = hasDates ? QDate() : firstDayIn(month()), .isPushed = true});
}
