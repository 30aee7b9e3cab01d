#include "UI/Navigation/FeatureRegistry.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Catalogue/Pages.h"

void installMessageViews(FeatureRegistry &app)
{
    app.addCataloguePage({"Messages", "Conversation", showConversation});
    app.addCataloguePage({"Messages", "Message cards", showMessageCards});
    app.addCataloguePage({"Messages", "Writing", showMessageInput});
}
