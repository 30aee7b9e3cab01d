/*
 * Lists each changed value twice, first in gray under the old details and then under the new ones,
 * above a button that confirms. The button only runs the action given by the caller, so sending
 * the change and moving on from this screen are up to that action.
 */
#include "iPhoneUI/ViewControllers/Manage/Changes/RZConfirmResvanaChangeViewController.h"

#include "Platform/Controls/UILabel.h"

RZConfirmResvanaChangeViewController::RZConfirmResvanaChangeViewController(
    QString titleText, std::vector<RZConfirmResvanaChangeItem> changes, std::function<void()> confirmButtonAction)
    : ReservationChangeScreen("pb_ios_generic_confirm_changes"_tag), titleText_(std::move(titleText)),
      changes_(std::move(changes)), confirmButtonAction_(std::move(confirmButtonAction))
{
    addCancelNavbarButton();
}

void RZConfirmResvanaChangeViewController::viewDidLoad()
{
    ReservationChangeScreen::viewDidLoad();
    setExplanation([this] { return Explanation{titleText_, titleText_}; });
    showMainButton("pb_ios_change_dates_yes_make_changes"_tag, confirmButtonAction_);
}

std::vector<ReservationChangeScreen::Section> RZConfirmResvanaChangeViewController::makeSections()
{
    const auto oldHeader = std::make_shared<RZRoomSectionCell>(translatedStringForTag("old_details"));
    oldHeader->titleLabel().setTextColor(resvanaGrayColor());
    Section before{oldHeader, {}},
        after{std::make_shared<RZRoomSectionCell>(translatedStringForTag("new_details")), {}};
    // One pass fills both sections, so a change has the same row position in each. Guests going
    // from 2 to 3 gives a gray row with 2 in the first section and a row with 3 in the second.
    for (const RZConfirmResvanaChangeItem &change : changes_) {
        const auto oldCell = std::make_shared<RZManageResvanaChangeCell>(change.name, change.oldValueString);
        oldCell->setColor(resvanaGrayColor());
        before.rows.push_back({oldCell});
        after.rows.push_back({std::make_shared<RZManageResvanaChangeCell>(change.name, change.newValueString)});
    }
    return {before, after};
}
