/*
 * Builds a row for each saved group, with a description of its guests as of today, and ends with a
 * row for adding a group. The descriptions depend on the date, so a new day rebuilds the rows.
 * groups_ keeps the order of the rows, which lets a tap find its group by number.
 */
#include "iPhoneUI/ViewControllers/ProfileEditor/Sections/RZUserProfileGroupsSectionDataSource.h"

#include "Core/DataModel/Search/GuestTexts.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Foundation/Calendar.h"
#include "UI/ProfileFields/Cells/ProfileIcons.h"
#include "UI/ProfileFields/Fields/RZUserProfileStaticField.h"
#include "iPhoneUI/ViewControllers/ProfileEditor/Forms/RZUserProfileAddGroupViewController.h"

RZUserProfileGroupsSectionDataSource::RZUserProfileGroupsSectionDataSource()
    : days_(Calendar::observeToday([this] {
          // The reload is announced here because the owner's update(), which does so for a new
          // editor or language, isn't run when the day changes.
          updateFields();
          notifyDidReloadData();
      }))
{
}

void RZUserProfileGroupsSectionDataSource::updateFields()
{
    RZUserProfileSectionDataSource::updateFields();
    groups_ = profile().savedGroups;
    RZUserProfileFields rows;
    // Returns the row so that the caller can add what differs: a subtitle for a group, an image
    // for the add row.
    const auto addRow = [&](const QString &title) {
        const auto row = std::make_shared<RZUserProfileStaticField>();
        row->fieldView()->installDisclosureIndicator();
        row->setTitle(title);
        rows.push_back(row);
        return row;
    };
    for (const SavedGroup &group : groups_)
        addRow(group.info.name())
            ->setSubtitle(localizedDescriptionString(group.info.guestInfoForCheckoutDate(Calendar::today())));
    addRow(translatedStringForTag("pb_profile_add_saved_group"))->setImage(plusIcon());
    setRows(std::move(rows));
}

void RZUserProfileGroupsSectionDataSource::tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path)
{
    // With no groups, row 0 is already the add row: 0 < 0 is false, and the form gets nullopt.
    const bool isStored = size_t(path.row) < groups_.size();
    present(std::make_shared<RZUserProfileAddGroupViewController>(
        editor(), palette(), isStored ? std::optional(groups_[size_t(path.row)]) : std::nullopt));
    GoogleAnalyticsHelper::trackEvent("Create a New Travel Group Tapped", "user_profile");
}

QString RZUserProfileGroupsSectionDataSource::headerTitle() const
{
    return translatedStringForTag("pb_profile_saved_groups");
}
