/*
 * Extends the selection of a bed with an age for a child's bed. The age is kept in the option's
 * additionalInfo, which the base class shows as the row's subtitle.
 */
#include "iPhoneUI/ViewControllers/Manage/Requests/RZSpecialRequestExtraBedSelectionViewController.h"

#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "UI/Presentation/Forms/RZPickerView.h"

void RZSpecialRequestExtraBedSelectionViewController::didTapOption(RZSpecialRequestOption &option)
{
    // A child's bed isn't toggled: tapping it again reopens the picker, so the age can be changed.
    if (option.requestSubtype == RZSpecialRequestOption::Subtype::ChildBed)
        return pickAge(option);
    // Cleared before the base class reloads the rows, or an old age would stay visible.
    for (RZSpecialRequestOption &each : requestOptions_)
        each.additionalInfo.clear();
    RZSpecialRequestSelectionViewController::didTapOption(option);
}

void RZSpecialRequestExtraBedSelectionViewController::pickAge(RZSpecialRequestOption &child)
{
    constexpr int oldestAge = 19;
    QStringList allowedAges;
    // Ages start at 0, so a row's index equals its age: row 7 holds "7".
    for (int age = 0; age <= oldestAge; ++age)
        allowedAges << QString::number(age);
    const auto picker = std::make_shared<RZPickerView>();
    picker->setItems(allowedAges);
    // Empty text converts to 0, so the first opening starts at age 0.
    picker->selectRow(child.additionalInfo.toInt(), 0);

    showPickerSheet(translatedStringForTag("ios_pb_special_requests_pick_age"), picker,
                    [=, this, &child](bool isConfirmed) {
                        if (isConfirmed) {
                            child.additionalInfo = allowedAges[picker->selectedRowInComponent(0)];
                            return setSelected(child, true);
                        }
                        // Dismissing keeps the earlier age and selection.
                        EventLog::skrell("special_request_option_picker_dismissed", {{"option", child.name}});
                        GoogleAnalyticsHelper::trackEvent("dismiss picker on special request option",
                                                          "Special request automation", child.name);
                    });
}
