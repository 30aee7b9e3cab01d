/*
 * Shows the payment schedule through a layout that reads its values by name.
 * updateWithDirectPaymentDetails() wraps the details in a BoundPaymentDetails, stores it as
 * "details" and has the cell bind again and recalculate its height. makeLayout() supplies the
 * shipped layout, a PaymentSummaryView whose labels are bound to paths below that name.
 */
#include "UI/Payment/Schedule/RZPaymentScheduleCell.h"

#include "ServerDrivenViews/Bindings/SSVBindings.h"
#include "ServerDrivenViews/Bindings/SSVBindingsDictionary.h"
#include "UI/Payment/Schedule/PaymentScheduleTexts.h"
#include "UI/Payment/Schedule/PaymentSummaryView.h"

namespace {

// What a layout can read under the name "details".
class BoundPaymentDetails : public Object
{
public:
    // Formats the texts once and copies them, so changed details need a new object.
    explicit BoundPaymentDetails(const RZDirectPaymentDetails &details)
        : formattedSchedules_(formattedSchedules(details)), notification_(payScheduleNotification(details)),
          isManagedPaymentOnly_(details.isManagedPaymentOnly)
    {
    }

    const Fields &fields() const override
    {
        // Built on the first call and shared by all instances. The names are what binding paths
        // refer to, so renaming one breaks the layouts that use it.
        static const Fields table = Object::fields().with({
            field("formattedSchedules", &BoundPaymentDetails::formattedSchedules_),
            field("notification", &BoundPaymentDetails::notification_),
            field("isManagedPaymentOnly", &BoundPaymentDetails::isManagedPaymentOnly_),
        });
        return table;
    }

private:
    AttributedString formattedSchedules_;
    QString notification_;
    bool isManagedPaymentOnly_;
};

} // namespace

// Carries the same name that the constructor passes to SSVTableViewCell.
const SSVShippedLayout RZPaymentScheduleCell::shippedLayout("RZPaymentScheduleCell",
                                                            &RZPaymentScheduleCell::makeLayout);

RZPaymentScheduleCell::RZPaymentScheduleCell(const RZDirectPaymentDetails &details, double width)
    : SSVTableViewCell("RZPaymentScheduleCell", UITableViewCellStyle::Default, {})
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    // The width has to be set before the update, which works out the height for it; 44 is just the
    // starting height.
    setFrame({0, 0, width, 44});
    updateWithDirectPaymentDetails(details);
}

std::shared_ptr<UIView> RZPaymentScheduleCell::makeLayout()
{
    auto summary = std::make_shared<PaymentSummaryView>();
    // The path consists of the key set in updateWithDirectPaymentDetails() and a field name from
    // BoundPaymentDetails.
    declareBinding(summary->scheduleLabel(), "attributedTextKeypath", "details.formattedSchedules");
    declareBinding(summary->notifyLabel(), "textKeypath", "details.notification");
    return summary;
}

void RZPaymentScheduleCell::updateWithDirectPaymentDetails(const RZDirectPaymentDetails &details)
{
    // Without a loaded view there is nothing to bind, and the cell stays as it was.
    if (!loadServerSideView())
        return;
    boundObjects()->set("details", std::make_shared<BoundPaymentDetails>(details));
    rebindPropertiesAndRecalcHeight();
}
