#include "Core/Support/ApplicationServices.h"

namespace {

class NoApplication : public ApplicationServices
{
public:
    bool online() const override { return true; }
    NetworkType networkType() const override { return NetworkType::None; }
    CountryCode ipCountryCode() const override { return {}; }
    CountryCode operatorCountryCode() const override { return {}; }
    QString deviceID() const override { return {}; }
};

std::shared_ptr<ApplicationServices> &pluggedInServices()
{
    static auto *services = new std::shared_ptr<ApplicationServices>(std::make_shared<NoApplication>());
    return *services;
}

} // namespace

void ApplicationServices::plugIn(std::shared_ptr<ApplicationServices> services)
{
    pluggedInServices() = services ? std::move(services) : std::make_shared<NoApplication>();
}

ApplicationServices &ApplicationServices::shared()
{
    return *pluggedInServices();
}
