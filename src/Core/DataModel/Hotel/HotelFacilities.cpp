/*
 * Answers questions about a hotel's facilities and renders them as plain text, as groups or as
 * HTML. The functions read hotel.facilities, a map keyed by ID, so within a group or list the
 * facilities come in ID order; translateFacilities alone writes to it. The grouped outputs walk
 * FacilityType::allSorted() and take each group's facilities from facilitiesOfType, where the
 * rules for phones and tablets differ. Internet and parking may also carry a policy text, found
 * through policyTypeOf and policyOfType.
 */
#include "Core/DataModel/Hotel/HotelFacilities.h"

#include "Core/DataModel/Policies/HotelPolicies.h"
#include "Core/Localization/EnumeratedText.h"
#include "Core/Tracking/EventLog.h"
#include "FoundationExtensions/Sequences.h"
#include "FoundationExtensions/StringUtilities.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Storage/Bundle.h"
#include "Platform/Storage/ImageEncoding.h"

static bool hasFacility(const Hotel &hotel, qint64 id)
{
    return hotel.facilities.contains(id);
}

void translateFacilities(Hotel &hotel)
{
    // Only the pointer in the map is exchanged, because the facilities are shared and const. One
    // that the cache doesn't know keeps its present name.
    for (auto &[id, facility] : hotel.facilities) {
        if (const auto translated = HotelFacilitiesCache::instance().forID(id))
            facility = translated;
    }
}

// Each listed facility must be present, so an empty list gives true.
bool hasFacilities(const Hotel &hotel, const HotelFacility::Facilities &facilities)
{
    return std::ranges::all_of(facilities, [&](const auto &facility) { return hasFacility(hotel, facility->ID()); });
}

bool hasWifi(const Hotel &hotel)
{
    return hasFacility(hotel, 107) || hasFacility(hotel, 163);
}

// Smoking counts as allowed unless the facility below is listed, hence also while the hotel has no
// facilities loaded.
bool smokingAllowed(const Hotel &hotel)
{
    constexpr qint64 nonSmokingThroughout = 108;
    return !hasFacility(hotel, nonSmokingThroughout);
}

QString facilityStringForID(const Hotel &hotel, qint64 id)
{
    const auto facility = hotel.facilities.find(id);
    return facility == hotel.facilities.end() ? QString() : facility->second->string();
}

QString facilitiesDescription(const Hotel &hotel)
{
    QStringList names;
    for (const auto &[id, facility] : hotel.facilities)
        names << stringByRemovingDoubleSpaces(facility->string());
    return enumeratedText(names);
}

// Parking and internet, which the policies describe. Phones never list them.
static bool isInPolicies(qint64 facility)
{
    static const std::set<qint64> parkingAndInternet{2, 46, 47, 52, 96, 107, 160, 161, 162, 163, 164};
    return parkingAndInternet.contains(facility);
}

static HotelFacility::Facilities facilitiesOfType(const Hotel &hotel, const FacilityType &type)
{
    const bool isPhone = !Device::isTablet();
    HotelFacility::Facilities facilities;
    for (const auto &[id, facility] : hotel.facilities) {
        // Phones group by the alternative type. A facility without a group on the current device
        // matches no type, so it is absent from the grouped outputs.
        const auto &group = isPhone ? facility->altFacilityType() : facility->facilityType();
        if (group && group->ID() == type.ID() && !(isPhone && isInPolicies(id)))
            facilities.push_back(facility);
    }
    return facilities;
}

static QString iconHTML(qint64 facility)
{
    const double scale = Device::isRetina() ? 2 : 1;
    QImage icon = Bundle::main()->image("fac" + QString::number(facility), scale);
    // An icon that is missing from the bundle is logged and replaced by the general one, so that
    // the row keeps its image.
    if (icon.isNull()) {
        EventLog::skrell("missing_facility_image", {{"facilityID", facility}});
        icon = Bundle::main()->image("fac000", scale);
    }
    // The tag gets the size in device-independent units: an icon of 48 pixels with a pixel ratio
    // of 2 is shown 24 wide and stays sharp.
    const QSizeF size = icon.deviceIndependentSize();
    // The image is embedded as a data URL, so the page needs no file beside it. Base64 contains no
    // percent sign, so the later arg() calls can't take part of it for a placeholder.
    return QStringLiteral("<img style='vertical-align: middle; margin: -1px 1px 0 0;' src='data:image/png;base64,%1'"
                          " width='%2' height='%3'> ")
        .arg(QLatin1StringView(pngData(icon).toBase64()))
        .arg(size.width(), 0, 'f', 0)
        .arg(size.height(), 0, 'f', 0);
}

static QString facilitiesWithIcons(const Hotel &hotel, bool includingSections)
{
    QString html;
    for (const auto &type : FacilityType::allSorted()) {
        const auto facilities = facilitiesOfType(hotel, *type);
        if (includingSections && !facilities.empty())
            html += "<br /><b>" + htmlFromText(type->string()) + "</b><br /><br />";
        for (const auto &facility : facilities)
            html += iconHTML(facility->ID()) + htmlFromText(facility->string()) + "<br />";
    }
    return html;
}

// The HTML must be filled in last: a "%2" in a facility's name would otherwise be replaced by the
// next arg() call.
static QString span(const char *size, int weight, const QString &html)
{
    return QStringLiteral("<span style='color:#003580; font-size:%1em; font-weight:%2; '>%3</span>")
        .arg(QLatin1StringView(size))
        .arg(weight)
        .arg(html);
}

// These groups are described by a policy text.
static std::optional<HotelPolicyType> policyTypeOf(const FacilityType &type)
{
    switch (type.ID()) {
    case 11: return HotelPolicyType::Internet;
    case 16: return HotelPolicyType::Parking;
    default: return {};
    }
}

std::vector<FacilityGroup> facilityGroups(const Hotel &hotel)
{
    std::vector<FacilityGroup> groups;
    for (const auto &type : FacilityType::allSorted()) {
        FacilityGroup group{type};
        if (const auto policyType = policyTypeOf(*type))
            group.policy = policyOfType(hotel, *policyType);
        for (const auto &facility : facilitiesOfType(hotel, *type)) {
            // Facilities that a policy text covers are left out beside it. Without such a text a
            // tablet lists them, while on a phone facilitiesOfType has already dropped them.
            if (group.policy.isEmpty() || !isInPolicies(facility->ID()))
                group.facilities << stringByRemovingDoubleSpaces(facility->string());
        }
        if (!group.policy.isEmpty() || !group.facilities.isEmpty())
            groups.push_back(std::move(group));
    }
    return groups;
}

static QString facilitiesInSections(const Hotel &hotel)
{
    QString html;
    for (const auto &type : FacilityType::allSorted()) {
        const auto facilities = facilitiesOfType(hotel, *type);
        const auto policyType = policyTypeOf(*type);
        // Internet and parking keep their section even without facilities, because on phones
        // facilitiesOfType removes theirs and the policy text takes their place.
        if (facilities.empty() && !policyType)
            continue;
        html += span("1.25", 500, htmlFromText(type->string()) + "<br />")
            + "<span style='line-height:0.25em;'><br/></span>";
        if (policyType)
            html += span("1", 300, htmlFromText(policyOfType(hotel, *policyType)));
        for (const auto &facility : facilities)
            html += span("1", 300, htmlFromText(facility->string())) + "<br />";
        html += "<span style='line-height:0.7em;'><br/></span>"
                "<hr style='border:0; height:0; border-bottom: 1px solid rgba(242, 244, 246, 1.0);' />"
                "<span style='line-height:0.3em;'><br/></span>";
    }
    return html;
}

QString groupedFacilitiesDescription(const Hotel &hotel)
{
    return facilitiesWithIcons(hotel, true);
}

QString orderedFacilitiesDescription(const Hotel &hotel)
{
    return Device::isTablet() ? facilitiesWithIcons(hotel, false) : facilitiesInSections(hotel);
}
