/*
 * Ties the server-driven views to the app's life: host values at plug-in, an update with each
 * experiments refresh, and the language whenever it changes.
 */
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Support/Lifecycle.h"
#include "ServerDrivenViews/SSVFacade.h"
#include "UI/ServerDrivenViews/ServerSideViews.h"

void installUIServerDrivenViews(Lifecycle &app)
{
    app.on(LaunchPhase::PlugIn, provideSSVHost);
    app.on(AppEvent::ExperimentsRefreshed, setupSSV);
    app.on(AppEvent::LanguageChanged, [] {
        if (SSVFacade *facade = serverSideViewsFacade())
            facade->setCurrentLanguage(ResvanaI18N::currentLanguageCode().code());
    });
}
