/*
 * Gives Core one shared set of application services, and neutral fallback answers when none is
 * plugged in.
 */
#include "Core/Support/ApplicationServices.h"

#include "Platform/Foundation/PluggedIn.h"

namespace {

class NoApplication : public ApplicationServices
{
public:
    // Online although networkType is None: code that checks only online goes ahead, while isOnWiFi
    // answers false.
    bool online() const override { return true; }
    NetworkType networkType() const override { return NetworkType::None; }
    CountryCode ipCountryCode() const override { return {}; }
    CountryCode operatorCountryCode() const override { return {}; }
    QString deviceID() const override { return {}; }
};

} // namespace

void ApplicationServices::plugIn(std::shared_ptr<ApplicationServices> services)
{
    PluggedIn<ApplicationServices, NoApplication>::set(std::move(services));
}

ApplicationServices &ApplicationServices::shared()
{
    return PluggedIn<ApplicationServices, NoApplication>::get();
}
