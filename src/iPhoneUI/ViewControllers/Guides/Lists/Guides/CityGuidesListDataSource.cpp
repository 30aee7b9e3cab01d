/*
 * Maps the groups of guides to table sections. Section 0 holds the inspiration row, and each group
 * follows at its enum value plus one. The rows come from guides_, a snapshot that reload()
 * replaces, so the table has to be reloaded after it. Whether a guide is accessible decides both
 * its cell and its height. The letters of the index are worked out from the section of other
 * cities alone.
 */
#include "iPhoneUI/ViewControllers/Guides/Lists/Guides/CityGuidesListDataSource.h"

#include "Core/Localization/AlphabeticOrder.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/Guides/Lists/Guides/CityGuideListEntryCell.h"
#include "iPhoneUI/ViewControllers/Guides/Lists/Guides/CityGuideListInspirationCell.h"

namespace {

// pathOfCity() searches up to this section, so OtherCities has to remain the last group.
constexpr int inspirationSection = 0, otherCitiesSection = 1 + int(GuideGroup::OtherCities);

// One flag for the whole application, returned by reference so that hideInspiration() can assign
// to it. A data source made later sees the row hidden too.
bool &isInspirationHidden()
{
    return singleton([] { return false; });
}

TranslationTag headerTitle(GuideGroup group)
{
    switch (group) {
    case GuideGroup::CurrentStays: return "ios_explorer_download_current_header"_tag;
    case GuideGroup::UpcomingStays: return "ios_explorer_download_upcoming_header"_tag;
    case GuideGroup::PastStays: return "ios_explorer_download_past_header"_tag;
    case GuideGroup::OtherCities: return "ios_explorer_download_guide_header"_tag;
    }
    // The switch has no default, so a compiler can warn when a new group lacks a title.
    Q_UNREACHABLE();
}

} // namespace

CityGuidesListDataSource::CityGuidesListDataSource(Actions actions)
    : actions_(std::move(actions)), hasGuidesForEveryone_(trackVariant("guides_for_everyone") != 0)
{
    if (hasGuidesForEveryone_)
        hideInspiration();
}

void CityGuidesListDataSource::hideInspiration()
{
    isInspirationHidden() = true;
}

const ListedGuide *CityGuidesListDataSource::guideAt(const IndexPath &path) const
{
    // The pointer leads into guides_, so it must not be kept across a reload(). The row isn't
    // checked here: the path has to come from the current rows.
    return path.section == inspirationSection ? nullptr : &guidesIn(path.section)[size_t(path.row)];
}

IndexPath CityGuidesListDataSource::pathOfCity(qint64 ufi) const
{
    // The groups are searched in their order and the first match wins, so a city that is in two
    // groups is found in the earlier section.
    for (int section = inspirationSection + 1; section <= otherCitiesSection; ++section) {
        const auto &guides = guidesIn(section);
        const auto guide = std::ranges::find(guides, ufi, [](const ListedGuide &each) { return each.city.cityUFI; });
        if (guide != guides.end())
            return {section, int(guide - guides.begin())};
    }
    return {};
}

double CityGuidesListDataSource::heightForRow(const IndexPath &path, double tableWidth) const
{
    constexpr double nameHeight = 47;
    const ListedGuide *guide = guideAt(path);
    // These are the same tests, in the same order, as in tableViewCellForRowAtIndexPath(). Change
    // both together, or a cell gets the height of another kind.
    return !guide              ? CityGuideListInspirationCell::rowHeight
        : isAccessible(*guide) ? CityGuideListEntryCell::rowHeight(tableWidth)
                               : nameHeight;
}

bool CityGuidesListDataSource::hasHeader(int section) const
{
    // The section is tested first, because guidesIn() subtracts 1 and would turn section 0 into a
    // huge index.
    return section != inspirationSection && !guidesIn(section).empty();
}

std::shared_ptr<UIView> CityGuidesListDataSource::headerForSection(int section) const
{
    if (!hasHeader(section))
        return nullptr;
    constexpr double margin = 16;
    const auto title = styledLabel(translatedStringForTag(headerTitle(GuideGroup(section - 1))),
                                   resvanaSystemSeventeen(), resvanaGrayColor());
    title->setMinimumScaleFactor(0.7);
    title->setAccessibilityTraits(TraitHeader);
    const auto header = withMargins(title, {0, margin, 0, margin});
    header->setBackgroundColor(resvanaGrayColor05());
    return header;
}

int CityGuidesListDataSource::tableViewNumberOfRowsInSection(UITableView &, int section)
{
    // A hidden inspiration row leaves its section in place with 0 rows, so the numbers of the
    // other sections don't shift.
    return section == inspirationSection ? int(!isInspirationHidden()) : int(guidesIn(section).size());
}

std::shared_ptr<UITableViewCell> CityGuidesListDataSource::tableViewCellForRowAtIndexPath(UITableView &,
                                                                                          const IndexPath &path)
{
    const ListedGuide *guide = guideAt(path);
    if (!guide)
        return std::make_shared<CityGuideListInspirationCell>(actions_.closeInspiration);
    // The actions hold copies of the guide, because a reload() can replace guides_ while the cell
    // is still on the screen.
    if (isAccessible(*guide))
        return std::make_shared<CityGuideListEntryCell>(
            *guide,
            CityGuideListEntryCell::Actions{[this, guide = *guide] { actions_.downloadGuide(guide); },
                                            [this, guide = *guide] { actions_.deleteGuide(guide); }});
    const auto cell = std::make_shared<UITableViewCell>();
    cell->textLabel()->setTextColor(resvanaGrayColor());
    cell->textLabel()->setText(guide->city.cityName);
    return cell;
}

QStringList CityGuidesListDataSource::otherCities() const
{
    QStringList names;
    for (const ListedGuide &guide : guidesIn(otherCitiesSection))
        names += guide.city.cityName;
    return names;
}

QStringList CityGuidesListDataSource::sectionIndexTitlesForTableView(UITableView &)
{
    QStringList titles;
    // Without guides for everyone the index has no letters.
    if (!hasGuidesForEveryone_)
        return titles;
    for (const AlphabeticSection &letter : alphabeticSections(otherCities()))
        titles += letter.title;
    return titles;
}

int CityGuidesListDataSource::tableViewSectionForSectionIndexTitle(UITableView &table, const QString &, int index)
{
    const QStringList cities = otherCities();
    // The index counts letters, not rows, and relies on the titles having come from the same
    // cities. With Amsterdam, Athens and Berlin, index 1 is the letter B, its first name is
    // Berlin, and that is row 2.
    const QString firstOfLetter = alphabeticSections(cities)[size_t(index)].names.first();
    table.scrollToRowAtIndexPath({otherCitiesSection, int(cities.indexOf(firstOfLetter))},
                                 UITableViewScrollPosition::Top, true);
    // Names no section: the letters aren't sections of this table, and the scrolling is already
    // done above.
    return -1;
}
