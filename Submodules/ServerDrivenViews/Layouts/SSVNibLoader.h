#pragma once

#include "Platform/Foundation/Singletons.h"
#include "ServerDrivenViews/Layouts/SSVLayout.h"
#include "ServerDrivenViews/SSVFacadeDelegate.h"

class SSVComponentStore;
struct SSVComponentViewVariant;

// Chooses a component's layout: the downloaded one if the component is on and the device's variant is above 0,
// otherwise the shipped one. Main thread only.
class SSVNibLoader
{
public:
    SSVNibLoader();
    static SSVNibLoader &shared() { return singleton<SSVNibLoader>(); }

    void setComponentStore(Weak<SSVComponentStore> store);
    void setDelegate(Weak<SSVFacadeDelegate> delegate) { delegate_ = std::move(delegate); }
    // Whether downloaded layouts are used.
    bool enableLocalDB() const { return enableLocalDB_; }
    void setEnableLocalDB(bool enable) { enableLocalDB_ = enable; }

    // The top-level views; none if the component has no usable layout. A downloaded layout that fails is reported once
    // and replaced by the shipped one until the component changes.
    SSVLayout::Views loadViews(const QString &componentName, const QString &localSSVNibName, const SSVOwner &owner);
    // Whether the downloaded layouts that are being instantiated contain each other too deeply or too often.
    bool isNestingExcessive() const { return isNestingExcessive_; }

private:
    SSVLayout::Views loadDownloadedViews(const SSVComponentViewVariant &variant, const SSVOwner &owner);

    Weak<SSVComponentStore> componentStore_;
    Weak<SSVFacadeDelegate> delegate_;
    bool enableLocalDB_ = false;
    QHash<QString, std::shared_ptr<const SSVLayout>> cache_; // downloaded layouts; null if refused
    Subscription componentUpdated_;
    int depth_ = 0, nestedCount_ = 0;
    bool isNestingExcessive_ = false;
};
