#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Payment/Catalogue/Pages.h"

void installUIPayment(FeatureRegistry &app)
{
    app.addCataloguePage({"Payment cards", "Rows, the security code and notices", showCardControls});
    app.addCataloguePage({"Payment methods", "Screens that nothing opens yet", showPaymentMethods});
    app.addCataloguePage({"Payment schedules", "Instalments before and after reserving", showPaymentSchedules});
}
