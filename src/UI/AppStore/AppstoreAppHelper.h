#pragma once

// This application's own pages in the application store.
struct AppstoreAppHelper
{
    // The page for rating it.
    static void launchRateAppURL();
    // The page for installing or updating it.
    static void launchItunesAppPage();
};
