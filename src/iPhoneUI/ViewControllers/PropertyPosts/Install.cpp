#include "UI/Navigation/FeatureRegistry.h"
#include "iPhoneUI/ViewControllers/PropertyPosts/Catalogue/Pages.h"

void installPropertyPosts(FeatureRegistry &app)
{
    app.addCataloguePage({"Posts about a property", "A check-in, a short review, thanks", showPropertyPosts});
}
