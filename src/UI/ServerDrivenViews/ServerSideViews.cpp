/*
 * Sets up server-driven views for the app and holds their single facade. provideSSVHost() fills
 * the shared host with fonts, colours, translations and view classes, which layouts refer to by
 * name. setupSSV() creates the facade once, and each call asks it to fetch new components unless
 * an update is running. The facade and its delegate live in one singleton, which
 * serverSideViewsFacade() reads.
 */
#include "UI/ServerDrivenViews/ServerSideViews.h"

#include "Core/DataModel/Hotel/PhotoURL.h"
#include "Core/Localization/Currencies/CurrencyNotifications.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Networking/ServerURLFunctions.h"
#include "Core/Support/CoreNotifications.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/WebURL.h"
#include "Platform/Storage/AppFolders.h"
#include "ServerDrivenViews/Layouts/SSVAttributes.h"
#include "ServerDrivenViews/Layouts/SSVViewRegistry.h"
#include "ServerDrivenViews/SSVFacade.h"
#include "ServerDrivenViews/SSVHost.h"
#include "UI/DesignSystem/Buttons/CustomButton.h"
#include "UI/DesignSystem/Buttons/RUIButton.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Images/RZProfileFaceWithMatchView.h"
#include "UI/Images/URLImageView.h"
#include "UI/Presentation/Forms/RZRadioButtonGroup.h"
#include "UI/ServerDrivenViews/DesignSystemValues.h"
#include "UI/ServerDrivenViews/RZServerSideViewsFacadeDelegate.h"

namespace {

struct ServerSideViews
{
    std::shared_ptr<RZServerSideViewsFacadeDelegate> delegate = std::make_shared<RZServerSideViewsFacadeDelegate>();
    std::unique_ptr<SSVFacade> facade;
};

void setUrl(URLImageView &view, const QUrl &url)
{
    // A downloaded layout chooses this address, so it must not reach local files.
    if (!isWebURL(url))
        return view.unsetImage();
    // A binding may write the same address again, for instance after a currency change. Returning
    // here keeps the present photo and avoids another load.
    if (view.photo() && view.photo()->url() == url)
        return;
    view.setPhoto(std::make_shared<URLImage>(url));
    view.loadImage();
}

SSVAttributeTable urlImageViewAttributes()
{
    // Takes a URL or a text.
    Field url = layoutAttribute<URLImageView, QUrl>("url", setUrl);
    // The capture copies the original writer before the assignment replaces it, so the new writer
    // wraps the old one and doesn't call itself. toUrl() turns a text into a URL and leaves a URL
    // as it is.
    url.write = [write = url.write](Object &view, const QVariant &value) { return write(view, value.toUrl()); };
    return SSVAttributeTable::of<URLImageView>({
        url,
        layoutAttribute<URLImageView, PhotoURL>(
            "photoUrl", [](URLImageView &view, const PhotoURL &photo) { setUrl(view, photo.URL); }),
    });
}

} // namespace

void provideSSVHost()
{
    // Assigns the host as a whole, so values set on it earlier are lost. The notifications listed
    // here make bound values or translated texts refresh when the user changes a unit, the
    // currency or the language.
    SSVHost::shared() = {
        .fonts = std::make_shared<TypeScaleValues>(),
        .colors = std::make_shared<PaletteValues>(),
        .iconFont = resvanaFontWithSize,
        .localizedString = [](const QString &tag) { return ResvanaI18N::instance()->translationForTag(tag); },
        .rebindNotifications = {RZCurrencyUniChange, RZDistanceUnitChange},
        .relocalizeNotifications = {RZLanguageChange},
    };
    addLayoutAttributes(urlImageViewAttributes());
    SSVViewRegistry &views = SSVViewRegistry::shared();
    views.add<CustomButton>("CustomButton");
    views.add<RUIButton>("RUIButton");
    views.add<RZProfileFaceWithMatchView>("RZProfileFaceWithMatchView");
    views.add<RZRadioButtonGroup>("RZRadioButtonGroup");
    views.add<URLImageView>("URLImageView");
}

void setupSSV()
{
    // These names refer to the singleton's members, so assigning the facade below keeps it for
    // later calls.
    auto &[delegate, facade] = singleton<ServerSideViews>();
    if (!facade) {
        facade = std::make_unique<SSVFacade>(
            AppFolders::applicationSupport() + "/ssv_root", ResvanaI18N::currentLanguageCode().code(),
            SSVClient{appVersionWithDevice(), RequestIdentity::current().deviceID}, delegate);
    }
    facade->setEnableLocalDB(true);
    if (facade->isUpdating())
        return;
    // The base may end in a slash. Stripping it first gives "json/mobile.getMobileComponents" for
    // both "json" and "json/", not a double slash.
    const QUrl url(ServerURLFunctions::jsonBaseURL().toString(QUrl::StripTrailingSlash)
                   + "/mobile.getMobileComponents");
    // The callback holds its own shared pointer, so the delegate is still there when the update
    // ends.
    facade->synchronizedUpdateFromURL(url, [delegate = delegate](const Error &error) {
        if (error)
            delegate->reportError(error);
    });
}

// The singleton keeps ownership; callers must not delete the pointer.
SSVFacade *serverSideViewsFacade()
{
    return singleton<ServerSideViews>().facade.get();
}
