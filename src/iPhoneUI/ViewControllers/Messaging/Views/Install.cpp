/*
 * Registers three catalogue pages for the messaging views, each with a title, a description and
 * the function that shows it.
 */
#include "UI/Navigation/FeatureRegistry.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Catalogue/Pages.h"

void installMessageViews(FeatureRegistry &app)
{
    app.addCataloguePage({"Conversations", "Messages, requests and what became of them", showConversation});
    app.addCataloguePage({"Message cards", "Messages that stand alone", showMessageCards});
    app.addCataloguePage({"Message input", "The field that grows, and its tabs", showMessageInput});
}
