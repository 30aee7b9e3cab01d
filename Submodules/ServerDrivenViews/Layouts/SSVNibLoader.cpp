/*
 * Picks the layout for each load and caches the parsed downloaded ones by component name. Loading
 * is re-entrant: a layout may create components that call loadViews() again, so the depth, the
 * count and the flag belong to the whole chain of nested loads.
 */
#include "ServerDrivenViews/Layouts/SSVNibLoader.h"

#include "Platform/Storage/FileWriting.h"
#include "ServerDrivenViews/Layouts/SSVDownloadedLayout.h"
#include "ServerDrivenViews/Layouts/SSVShippedLayout.h"
#include "ServerDrivenViews/Store/SSVComponentStore.h"

SSVNibLoader::SSVNibLoader()
    : componentUpdated_(SSVComponentStore::observeComponents([this](const QString &name) { cache_.remove(name); }))
{
}

void SSVNibLoader::setComponentStore(Weak<SSVComponentStore> store)
{
    componentStore_ = std::move(store);
    cache_.clear();
}

SSVLayout::Views SSVNibLoader::loadViews(const QString &componentName, const QString &localSSVNibName,
                                         const SSVOwner &owner)
{
    const auto variant =
        enableLocalDB_ && componentStore_ ? componentStore_->variantForComponentName(componentName) : std::nullopt;
    // Asking the delegate tracks the exposure, so it comes before the cache.
    if (variant && variant->isExperimentOn && delegate_
        && delegate_->didPresentViewForExperimentTagname(variant->experimentTagName) > 0) {
        if (SSVLayout::Views views = loadDownloadedViews(*variant, owner); !views.empty())
            return views;
    }
    const SSVLayout *shipped = SSVShippedLayout::named(localSSVNibName.isEmpty() ? componentName : localSSVNibName);
    return shipped ? shipped->instantiate(owner) : SSVLayout::Views();
}

SSVLayout::Views SSVNibLoader::loadDownloadedViews(const SSVComponentViewVariant &variant, const SSVOwner &owner)
{
    constexpr int maximumDepth = 8, maximumNestedCount = 200;
    const QString &name = variant.componentName;
    if (!cache_.contains(name)) {
        cache_.insert(name,
                      std::make_shared<SSVDownloadedLayout>(readFile(componentStore_->layoutDataURLForVariant(variant)),
                                                            componentStore_->localBundleForVariant(variant)));
    }
    // The local copy keeps the layout alive if a nested load of the same component clears the
    // cache entry meanwhile.
    const std::shared_ptr<const SSVLayout> layout = cache_[name];
    if (!layout)
        return {};
    // Refuses a ninth level, and the 201st downloaded layout within one outermost load. The flag
    // stays set until that load ends, so that the enclosing layouts fail as well.
    isNestingExcessive_ |= depth_ == maximumDepth || ++nestedCount_ > maximumNestedCount;
    if (isNestingExcessive_)
        return {};

    ++depth_;
    SSVLayout::Views views = layout->instantiate(owner);
    if (--depth_ == 0) {
        nestedCount_ = 0;
        isNestingExcessive_ = false;
    }
    // The null marks the layout as refused. The exchange yields the old pointer only the first
    // time, so a component that contains itself is reported once although several levels fail.
    if (views.empty() && std::exchange(cache_[name], nullptr)) {
        delegate_->reportError(ssvError(SSVError::UnusableLayout,
                                        {{"componentName", name},
                                         {"experimentID", variant.experimentID},
                                         {"experimentVariant", variant.experimentVariant}}));
    }
    return views;
}
