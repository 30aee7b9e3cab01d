/*
 * Registers the profile editor for EditProfileRoute, making a new controller for each push and
 * ignoring the route's contents.
 */
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/AccountRoutes.h"
#include "iPhoneUI/ViewControllers/ProfileEditor/RZEditProfileViewController.h"

void installProfileEditor(FeatureRegistry &app)
{
    app.route<EditProfileRoute>(
        pushing([](const EditProfileRoute &) { return std::make_shared<RZEditProfileViewController>(); }));
}
