/*
 * A table cell for one fact about a place, whose look is chosen by a component name. Each name is
 * tied to a method that builds the views, and those views name the values they show by keypath.
 * The constructor supplies the values as "location" and "detail", so a row's maker must fill the
 * keys that the chosen layout reads.
 */
#include "iPhoneUI/ViewControllers/Guides/Place/Facts/PlaceFactCell.h"

#include "Platform/Controls/UIImageView.h"
#include "Platform/Foundation/Fields.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ServerDrivenViews/BoundLabel.h"
#include "iPhoneUI/ViewControllers/Guides/Place/PlaceValues.h"

static constexpr UIEdgeInsets factMargins{12, 16, 12, 16};

// These names must match the component names passed to the constructor in PlaceFactRows.cpp.
const SSVShippedLayout PlaceFactCell::descriptionLayout("RZGuideDescriptionTextTableViewCell",
                                                        &PlaceFactCell::makeDescription);
const SSVShippedLayout PlaceFactCell::overviewLayout("RZGuideLocationOverviewDetailTableViewCell",
                                                     &PlaceFactCell::makeOverview);
// Stations look like other facts and share their method, but keep a component name of their own.
const SSVShippedLayout PlaceFactCell::publicTransportLayout("RZGuideLocationPublicTransportTableViewCell",
                                                            &PlaceFactCell::makeOverview);
const SSVShippedLayout PlaceFactCell::openingHoursLayout("RZGuideLocationOpeningHoursTableViewCell",
                                                         &PlaceFactCell::makeOpeningHours);

PlaceFactCell::PlaceFactCell(const QString &component, const RZGuideLocation &location, const QVariantMap &detail)
    : SSVTableViewCell(component, UITableViewCellStyle::Default, {})
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    boundObjects()->set("location", placeValues(location));
    boundObjects()->set("detail", detail);
    // Both objects have to be set before this, as the bindings take their values from them.
    rebindProperties();
}

const Fields &PlaceFactCell::fields() const
{
    // Adds the label of the hours to the inherited fields under a name. The table is static and
    // shared by the cells; it holds a pointer to the member, not a label.
    static const Fields table = SSVTableViewCell::fields().with({field("hoursLabel", &PlaceFactCell::hoursLabel_)});
    return table;
}

// The icon's column stays free for a fact without one, so that all texts start at the same place.
static std::shared_ptr<UIView> factWithIcon(std::vector<std::shared_ptr<UIView>> texts)
{
    constexpr double iconWidth = 24;
    const auto icon = std::make_shared<UIImageView>();
    icon->setContentMode(UIViewContentMode::Center);
    declareBinding(*icon, "imageKeypath", "detail.image");
    // The fixed width applies even when "detail.image" has no value, which is what keeps the
    // column free.
    activate({icon->width() == iconWidth, icon->height() >= iconWidth});
    // The title goes in front of the given texts, so callers pass just what belongs below it.
    texts.insert(texts.begin(), boundLabel("detail.title", resvanaBody(), resvanaGrayColor()));
    return withMargins(rowOf({icon, columnOf(texts, 2)}, 16, UIStackViewAlignment::Center), factMargins);
}

std::shared_ptr<UIView> PlaceFactCell::makeDescription()
{
    const auto text = styledLabel(resvanaSubtitle(), resvanaGrayColor01(), 0);
    declareBinding(*text, "attributedTextKeypath", "detail.attributedDescription");
    return withMargins(text, {16, 16, 16, 16});
}

std::shared_ptr<UIView> PlaceFactCell::makeOverview()
{
    return factWithIcon({boundLabel("detail.text", resvanaSubtitle(), resvanaGrayColor01())});
}

// Places two labels next to each other, each holding the lines of the whole week. They share font
// and top edge, so that line n of the days stands beside line n of the hours.
std::shared_ptr<UIView> PlaceFactCell::makeOpeningHours()
{
    const auto days = styledLabel(resvanaSubtitle(), resvanaGrayColor(), 0);
    hoursLabel_ = styledLabel(resvanaSubtitle(), resvanaGrayColor(), 0);
    declareBinding(*days, "attributedTextKeypath", "detail.attributedDays");
    declareBinding(*hoursLabel_, "attributedTextKeypath", "detail.attributedHours");
    // The days keep their own width, leaving the rest of the row to the hours.
    keepNaturalWidth(*days);
    return factWithIcon({rowOf({days, hoursLabel_}, 24, UIStackViewAlignment::Top)});
}
