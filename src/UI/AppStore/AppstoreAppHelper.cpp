/*
 * Builds the addresses of this application's store pages from the identifier in the main bundle's
 * info and has the system open them, for rating or for installing.
 */
#include "UI/AppStore/AppstoreAppHelper.h"

#include "Platform/AppStore/AppStore.h"
#include "Platform/Storage/Bundle.h"
#include "Platform/Views/UIApplication.h"

static QString storeIdentifier()
{
    return Bundle::main()->info().value("StoreIdentifier").toString();
}

void AppstoreAppHelper::launchRateAppURL()
{
    UIApplication::shared().openURL(AppStore::url("en/app/id" + storeIdentifier()));
}

void AppstoreAppHelper::launchItunesAppPage()
{
    UIApplication::shared().openURL(AppStore::url("app/Resvana/id" + storeIdentifier() + "?mt=8"));
}
