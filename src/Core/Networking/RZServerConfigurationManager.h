#pragma once

#include "Core/Networking/RZServerConfiguration.h"

#include <memory>
#include <mutex>

// Which servers the application talks to: those of production, unless a developer switches. From any thread; a switch
// holds for whatever is asked afterwards.
class RZServerConfigurationManager
{
public:
    static RZServerConfigurationManager &instance();
    static std::shared_ptr<const RZServerConfiguration> serverConfiguration();

    void switchToConfiguration(const RZServerConfiguration &configuration, const QString &representation = {});
    void switchToProduction();
    void switchToStaging();
    // The servers on a developer's own machine. False, and nothing changes, when the name isn't made of letters, digits
    // and hyphens, and in all but development builds.
    bool switchToKVMForUser(const QString &user);

    // Names the configuration: ":production", ":staging", a developer, or nothing for any other.
    QString representation() const;
    bool restoreFromRepresentation(const QString &representation);
    bool isOnProduction() const { return representation() == u":production"; }
    bool isOnStaging() const { return representation() == u":staging"; }

    // The servers of production are those of the build, or those that the application is told at its start.
    void setProduction(const QVariantMap &description);
    std::shared_ptr<const RZServerConfiguration> production() const;

private:
    RZServerConfigurationManager();

    mutable std::mutex mutex_;
    std::shared_ptr<const RZServerConfiguration> production_;
    std::shared_ptr<const RZServerConfiguration> configuration_;
    QString representation_;
};
