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

std::shared_ptr<ApplicationServices> application = std::make_shared<NoApplication>();

} // namespace

void ApplicationServices::plugIn(std::shared_ptr<ApplicationServices> services)
{
    application = services ? std::move(services) : std::make_shared<NoApplication>();
}

ApplicationServices &ApplicationServices::shared()
{
    return *application;
}
