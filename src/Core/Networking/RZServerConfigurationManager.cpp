/*
 * Holds two immutable configurations, production and the one in use, and replaces the shared
 * pointers to them under one mutex. A reader gets its own shared pointer, so what it took before a
 * switch stays whole while it works with it. The switches build a configuration and end in
 * switchToConfiguration, which records a short representation beside it. restoreFromRepresentation
 * turns that text back into a switch.
 */
#include "Core/Networking/RZServerConfigurationManager.h"

#include "Core/Support/Identity/RequestIdentity.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Storage/Bundle.h"
#include "Platform/Storage/PropertyList.h"

#include <QRegularExpression>

namespace {

// An unknown name gives an empty map, from which `described` makes a configuration with empty
// addresses.
QVariantMap settings(const QString &name)
{
    static const QVariantMap servers = PropertyList::readFile(Bundle::main()->path("Servers.plist")).toMap();
    return servers.value(name).toMap();
}

bool isHostName(const QString &name)
{
    // `\z` accepts the very end only, where `$` would let a trailing line break through. "anna-2"
    // matches; "a.b", "a/b" and an empty name don't.
    static const QRegularExpression hostName(R"(\A[A-Za-z0-9-]+\z)");
    return hostName.match(name).hasMatch();
}

} // namespace

RZServerConfigurationManager::RZServerConfigurationManager()
{
    // Has to come first, because switchToProduction dereferences what this stores. The
    // representation is still empty here, so this call leaves the configuration in use unset.
    setProduction(settings("production"));
    switchToProduction();
}

RZServerConfigurationManager &RZServerConfigurationManager::instance()
{
    return singleton([] { return RZServerConfigurationManager(); });
}

std::shared_ptr<const RZServerConfiguration> RZServerConfigurationManager::serverConfiguration()
{
    std::lock_guard guard(instance().mutex_);
    return instance().configuration_;
}

void RZServerConfigurationManager::switchToConfiguration(const RZServerConfiguration &configuration,
                                                         const QString &representation)
{
    // Copied before locking, so that the mutex is held only for the assignments.
    auto next = std::make_shared<const RZServerConfiguration>(configuration);
    std::lock_guard guard(mutex_);
    // Changed under the same lock as the representation, so that no reader sees one without the
    // other.
    configuration_ = std::move(next);
    representation_ = representation;
}

void RZServerConfigurationManager::switchToProduction()
{
    // The temporary shared pointer keeps the object alive during the call, even if setProduction
    // replaces it meanwhile.
    switchToConfiguration(*production(), ":production");
}

void RZServerConfigurationManager::switchToStaging()
{
    switchToConfiguration(RZServerConfiguration::described(settings("staging"), "staging"), ":staging");
}

bool RZServerConfigurationManager::switchToKVMForUser(const QString &user)
{
    if (!isDevelopmentBuild || !isHostName(user))
        return false;
    QVariantMap description = settings("developer");
    // Replaces the placeholder in each value, whether address or credential: "USER-api" becomes
    // "anna-api" for the user "anna".
    for (QVariant &address : description)
        address = address.toString().replace("USER", user);
    switchToConfiguration(RZServerConfiguration::described(description, user), user);
    return true;
}

QString RZServerConfigurationManager::representation() const
{
    std::lock_guard guard(mutex_);
    return representation_;
}

// The colon keeps the built-in names apart from developers' names, which can't contain one.
// Unknown text such as ":other" therefore ends in switchToKVMForUser and returns false. A
// configuration that was set without a representation comes back as production.
bool RZServerConfigurationManager::restoreFromRepresentation(const QString &representation)
{
    if (representation == u":staging")
        switchToStaging();
    else if (representation.isEmpty() || representation == u":production")
        switchToProduction();
    else
        return switchToKVMForUser(representation);
    return true;
}

void RZServerConfigurationManager::setProduction(const QVariantMap &description)
{
    auto production =
        std::make_shared<const RZServerConfiguration>(RZServerConfiguration::described(description, "production"));
    std::lock_guard guard(mutex_);
    // While production is in use, later requests must get the new addresses at once. On staging or
    // a developer's machine only the stored production configuration changes, for the next switch
    // back.
    if (representation_ == u":production")
        configuration_ = production;
    production_ = std::move(production);
}

std::shared_ptr<const RZServerConfiguration> RZServerConfigurationManager::production() const
{
    std::lock_guard guard(mutex_);
    return production_;
}
