#pragma once

#include "Core/Networking/RZServerConfiguration.h"

#include <memory>
#include <mutex>

// Selects the server configuration: production, unless a developer switches. A switch affects later requests.
// Thread-safe.
class RZServerConfigurationManager
{
public:
    static RZServerConfigurationManager &instance();
    static std::shared_ptr<const RZServerConfiguration> serverConfiguration();

    void switchToConfiguration(const RZServerConfiguration &configuration, const QString &representation = {});
    void switchToProduction();
    void switchToStaging();
    // Switches to a developer's machine. Returns false and changes nothing in release builds, or if the name has
    // characters other than letters, digits and hyphens.
    bool switchToKVMForUser(const QString &user);

    // ":production", ":staging", a developer's name, or empty for any other configuration.
    QString representation() const;
    bool restoreFromRepresentation(const QString &representation);
    bool isOnProduction() const { return representation() == u":production"; }
    bool isOnStaging() const { return representation() == u":staging"; }

    // The production configuration comes from the build or is passed at launch.
    void setProduction(const QVariantMap &description);
    std::shared_ptr<const RZServerConfiguration> production() const;

private:
    RZServerConfigurationManager();

    mutable std::mutex mutex_;
    std::shared_ptr<const RZServerConfiguration> production_;
    std::shared_ptr<const RZServerConfiguration> configuration_;
    QString representation_;
};
