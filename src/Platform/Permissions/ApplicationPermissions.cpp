/*
 * Builds a settings screen with one switch for each entry of a table of permissions. An entry
 * joins a name to a function that reads the current state and one that changes it. The list takes
 * its row count and cells from that table, so a further permission needs only a further entry.
 */
#include "Platform/Permissions/ApplicationPermissions.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Controls/UISwitch.h"
#include "Platform/Notifications/UserNotifications.h"
#include "Platform/Pictures/DeviceCamera.h"
#include "Platform/Positioning/DevicePosition.h"
#include "Platform/Scrolling/Tables/UITableViewController.h"
#include "Platform/Views/UIApplication.h"

namespace {

// Plain function pointers allow a constexpr table, but the lambdas can't capture anything and must
// reach the state through shared objects.
struct Permission
{
    const char *name;
    bool (*isGranted)();
    void (*grant)(bool isGranted);
};

// Switching off means Denied for the location and the camera, not a return to an undecided state.
// For notifications, the switch shows the alert type alone but sets badge, sound and alert
// together.
constexpr Permission permissions[] = {
    {"Location", [] { return isAuthorized(DevicePosition::current().authorization); },
     [](bool isGranted) {
         DevicePosition::change([=](DevicePosition &device) {
             device.authorization =
                 isGranted ? CLAuthorizationStatus::AuthorizedWhenInUse : CLAuthorizationStatus::Denied;
         });
     }},
    {"Camera", [] { return DeviceCamera::current().authorization == CameraAuthorizationStatus::Authorized; },
     [](bool isGranted) {
         DeviceCamera::current().authorization =
             isGranted ? CameraAuthorizationStatus::Authorized : CameraAuthorizationStatus::Denied;
     }},
    {"Notifications", [] { return UserNotifications::shared().currentTypes().alert; },
     [](bool isGranted) { UserNotifications::shared().changeTypes({isGranted, isGranted, isGranted}); }},
};

class PermissionList : public UITableViewController
{
public:
    PermissionList() : UITableViewController(UITableViewStyle::Grouped)
    {
        setTitle(UIApplication::shared().systemText("Permissions"));
        navigationItem(*this).setRightBarButtonItem(
            std::make_shared<UIBarButtonItem>(UIBarButtonSystemItem::Done, [this] { dismissViewController(true); }));
    }

    int tableViewNumberOfRowsInSection(UITableView &, int) override { return int(std::size(permissions)); }

    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override
    {
        const Permission &permission = permissions[path.row];
        const auto cell = std::make_shared<UITableViewCell>();
        const auto control = std::make_shared<UISwitch>();
        const QString name = UIApplication::shared().systemText(permission.name);
        cell->textLabel()->setText(name);
        cell->setSelectionStyle(UITableViewCellSelectionStyle::None);
        cell->setAccessoryView(control);
        control->setAccessibilityLabel(name);
        // Set before the handler is attached, so showing the current state can't change the
        // permission.
        control->setOn(permission.isGranted());
        // The handler belongs to the switch, so it holds a raw pointer. A shared_ptr would make
        // the switch keep itself alive.
        control->on(ValueChanged, [control = control.get(), grant = permission.grant] { grant(control->isOn()); });
        return cell;
    }
};

} // namespace

std::shared_ptr<UINavigationController> makeApplicationPermissions()
{
    return std::make_shared<UINavigationController>(std::make_shared<PermissionList>());
}
