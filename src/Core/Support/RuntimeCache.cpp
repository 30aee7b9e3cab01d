#include "Core/Support/RuntimeCache.h"

#include "Core/Support/CoreNotifications.h"
#include "ExperimentLibrary/ABTestingSDK.h"
#include "Platform/Foundation/ApplicationNotifications.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Singletons.h"

namespace {

class Contexts
{
public:
    static Contexts &shared()
    {
        return singleton([] { return Contexts(); });
    }

    std::shared_ptr<RuntimeCache> context(std::string_view name)
    {
        std::lock_guard guard(mutex_);
        auto found = caches_.find(name);
        if (found == caches_.end())
            found = caches_.emplace(name, std::make_shared<RuntimeCache>()).first;
        return found->second;
    }

private:
    Contexts()
    {
        for (const QString &name :
             {RZLanguageChange, kDidRefreshRemoteExperiments, UIApplicationDidReceiveMemoryWarningNotification})
            NotificationCenter::observe(name, [this](const Notification &) { drop(); }).release();
    }

    void drop()
    {
        std::lock_guard guard(mutex_);
        caches_.clear();
    }

    std::mutex mutex_;
    std::map<std::string, std::shared_ptr<RuntimeCache>, std::less<>> caches_;
};

} // namespace

std::shared_ptr<RuntimeCache> RuntimeCache::cacheForContext(std::string_view context)
{
    return Contexts::shared().context(context);
}

void RuntimeCache::removeAllObjects()
{
    std::lock_guard guard(mutex_);
    tables_.clear();
}
