/*
 * Turns the saved groups of the shared RZSavedGroupsEditor into one table section and reports a
 * tapped group through a callback. No copy of the groups is kept: rows and guests are read from
 * the editor when needed, so each notification has to match what the editor holds at that moment.
 * The editor's events arrive in the observer methods and become section or row notifications,
 * depending on whether the section itself comes or goes. Guests are computed for the checkout
 * date, so a new date refreshes the section too.
 */
#include "iPhoneUI/ViewControllers/Guests/RZGroupSearchOptionsDataSourceSavedGroups.h"

#include "Core/DataModel/Search/GuestTexts.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Cells/RZTableViewCell.h"
#include "UI/ViewUtilities/TableViewAdditions.h"

static const QString groupIdentifier = QStringLiteral("SavedGroupCell");

RZGroupSearchOptionsDataSourceSavedGroups::RZGroupSearchOptionsDataSourceSavedGroups(const QDate &checkoutDate)
    : checkoutDate_(checkoutDate)
{
    RZSavedGroupsEditor::current().addSavedGroupsObserver(this);
}

void RZGroupSearchOptionsDataSourceSavedGroups::setCheckoutDate(const QDate &date)
{
    // std::exchange stores the new date and returns the old one, so the date is kept even when
    // nothing is refreshed. Without groups there is no section 0 to refresh.
    if (std::exchange(checkoutDate_, date) != date && !groups().empty())
        notifySectionsRefreshed({0});
}

void RZGroupSearchOptionsDataSourceSavedGroups::registerReusableViewsWithTableView(UITableView &table)
{
    RZGroupSearchOptionsDataSource::registerReusableViewsWithTableView(table);
    table.registerCellReuseIdentifier(groupIdentifier, [] {
        const auto cell = std::make_shared<RZTableViewCell>(UITableViewCellStyle::Subtitle, groupIdentifier);
        cell->setSelectionStyle(UITableViewCellSelectionStyle::Gray);
        cell->setLayoutMargins({8, 16, 8, 16});
        cell->textLabel()->setFont(resvanaSubtitleLight());
        cell->textLabel()->setTextColor(resvanaNavyBlueColor());
        return cell;
    });
}

QString RZGroupSearchOptionsDataSourceSavedGroups::tableViewTitleForHeaderInSection(UITableView &, int)
{
    return translatedStringForTag("ios_group_search_saved_groups");
}

QString RZGroupSearchOptionsDataSourceSavedGroups::tableViewTitleForFooterInSection(UITableView &, int)
{
    return translatedStringForTag("ios_group_search_saved_groups_subtitle");
}

double RZGroupSearchOptionsDataSourceSavedGroups::tableViewHeightForHeaderInSection(UITableView &table, int section)
{
    constexpr double spaceToBar = 16;
    return RZGroupSearchOptionsDataSource::tableViewHeightForHeaderInSection(table, section) + spaceToBar;
}

RZGuestInfo RZGroupSearchOptionsDataSourceSavedGroups::guestsAtIndexPath(const IndexPath &path) const
{
    // The row must be below groups().size(), as the access has no range check.
    return groups()[size_t(path.row)].info.guestInfoForCheckoutDate(checkoutDate_);
}

std::shared_ptr<UITableViewCell>
RZGroupSearchOptionsDataSourceSavedGroups::tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    // A reused cell may still hold another group's texts, so both labels are set every time.
    const auto cell = table.dequeueReusableCellWithIdentifier(groupIdentifier);
    cell->textLabel()->setText(groups()[size_t(path.row)].info.name());
    cell->detailTextLabel()->setText(localizedDescriptionString(guestsAtIndexPath(path)));
    return cell;
}

void RZGroupSearchOptionsDataSourceSavedGroups::tableViewDidSelectRowAtIndexPath(UITableView &table,
                                                                                 const IndexPath &path)
{
    // Deselects before the callback, because in the guest picker the callback applies the group
    // and the screen may be gone afterwards.
    table.deselectRowAtIndexPath(path, false);
    if (didSelectCallback_)
        didSelectCallback_(guestsAtIndexPath(path));
}

void RZGroupSearchOptionsDataSourceSavedGroups::editorDidRemoveGroupsAtIndices(const std::vector<int> &indices)
{
    // Reads the list as it stands after the removal. If it is empty, numberOfSections now returns
    // 0, so the section has to go as a whole instead of losing its rows.
    if (groups().empty())
        notifySectionsRemoved({0});
    else
        notifyItemsRemovedAtIndexPaths(pathsOfRows(indices));
}

void RZGroupSearchOptionsDataSourceSavedGroups::editorDidInsertGroupsAtIndices(const std::vector<int> &indices)
{
    // If the inserted groups are all there are, the list was empty before and the section is new.
    // For example, 2 insertions that leave 2 groups insert section 0, while 2 insertions that
    // leave 5 groups insert two rows.
    if (groups().size() == indices.size())
        notifySectionsInserted({0});
    else
        notifyItemsInsertedAtIndexPaths(pathsOfRows(indices));
}

void RZGroupSearchOptionsDataSourceSavedGroups::editorDidChangeGroupsAtIndices(const std::vector<int> &indices)
{
    notifyItemsRefreshedAtIndexPaths(pathsOfRows(indices));
}

void RZGroupSearchOptionsDataSourceSavedGroups::editorDidReloadGroups()
{
    // The section may have appeared or disappeared.
    notifyDidReloadData();
}
