/*
 * Checks that the routes and interfaces declared in the sources match those with a provider in the
 * launched application. One set of names comes from searching the source text, the other from the
 * registries filled at run time. They are compared in both directions, once as a phone and once as
 * a tablet.
 */
#include "Core/Networking/ServersUnderTest.h"
#include "Platform/Foundation/ApplicationNotifications.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/PluggedIn.h"
#include "Platform/Foundation/TypeName.h"
#include "Shell/RZApplication.h"
#include "Shell/ResvanaApplication.h"
#include "Support/Driver.h"

#include <QDirIterator>
#include <QRegularExpression>

namespace {

// Read from the sources, so that a route or an interface can't be left out by forgetting to register it.
QSet<QString> declaredRoutesAndInterfaces()
{
    // "struct HotelRoute" yields HotelRoute; "PluggedIn<const X>" and "PluggedIn<X>" both yield X.
    static const QRegularExpression route(R"(\bstruct (\w+Route)\b)"), interface(R"(\bPluggedIn<(?:const )?(\w+))");
    QSet<QString> names;
    QDirIterator files(QStringLiteral(SOURCES), {"*.h", "*.cpp"}, QDir::Files, QDirIterator::Subdirectories);
    while (files.hasNext()) {
        QFile file(files.next());
        EXPECT_TRUE(file.open(QFile::ReadOnly));
        const QString code = QString::fromUtf8(file.readAll());
        // Files in the routes folder are searched for routes only, all others for interfaces only.
        const bool declaresRoutes = file.fileName().contains("/UI/Navigation/Routes/");
        for (auto matches = (declaresRoutes ? route : interface).globalMatch(code); matches.hasNext();)
            names.insert(matches.next().captured(1));
    }
    return names;
}

QSet<QString> providedRoutesAndInterfaces()
{
    QSet<QString> names;
    for (const std::type_index type : Router::providedRoutes())
        names.insert(typeName(type));
    // Interfaces that are known but have no provider are left out here, which makes them show up
    // as missing.
    for (const auto &[type, isProvided] : pluggedInInterfaces()) {
        if (isProvided)
            names.insert(typeName(type));
    }
    return names;
}

// May lack a provider on a phone, but not on a tablet.
const QSet<QString> tabletRoutes{"ProfileRoute", "TabletAccountMenuRoute"};

class ProvidersTests : public ServersUnderTest
{
protected:
    void expectNoProviderMissing()
    {
        const auto resvana = std::make_shared<ResvanaApplication>();
        bool isLaunched = false;
        // Registered before the launch, so that the phase can't pass unnoticed.
        resvana->features().on(LaunchPhase::Refresh, [&] { isLaunched = true; });
        resvana->didFinishLaunching();
        driver.waitUntil([&] { return isLaunched; });

        const QSet<QString> declared = declaredRoutesAndInterfaces(), provided = providedRoutesAndInterfaces();
        for (const QString &name : declared) {
            const bool isMissing = !provided.contains(name) && (Device::isTablet() || !tabletRoutes.contains(name));
            EXPECT_FALSE(isMissing) << qPrintable(name) << " has no provider";
        }
        // The other direction finds providers whose type the search of the sources doesn't
        // recognize.
        for (const QString &name : provided)
            EXPECT_TRUE(declared.contains(name))
                << qPrintable(name)
                << " is neither a PluggedIn interface nor a struct ...Route in UI/Navigation/Routes";
    }

    RZApplication application;
    Driver driver;
};

} // namespace

TEST_F(ProvidersTests, EveryRouteHasProviderOnPhone)
{
    expectNoProviderMissing();
}

TEST_F(ProvidersTests, EveryRouteHasProviderOnTablet)
{
    // Must precede the creation of ResvanaApplication in expectNoProviderMissing().
    Device::setTablet(true);
    expectNoProviderMissing();
}
