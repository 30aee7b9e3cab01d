/*
 * Finds texts in the localization file of a component's package. A file is read at its first use
 * and cached with all its languages, so switching the language needs no reload; a change to the
 * component or a new store drops it.
 */
#include "ServerDrivenViews/Layouts/SSVLocalizationLoader.h"

#include "Platform/Storage/FileWriting.h"
#include "ServerDrivenViews/Store/SSVComponentStore.h"

#include <QJsonDocument>

SSVLocalizationLoader::SSVLocalizationLoader()
    : componentUpdated_(SSVComponentStore::observeComponents([this](const QString &name) { cache_.remove(name); }))
{
}

void SSVLocalizationLoader::setComponentStore(Weak<SSVComponentStore> store)
{
    componentStore_ = std::move(store);
    cache_.clear();
}

QString SSVLocalizationLoader::translatedString(const QString &tag, const QString &componentName)
{
    if (!cache_.contains(componentName)) {
        // A miss isn't cached: the store may not exist or be loaded yet.
        const auto variant = componentStore_ ? componentStore_->variantForComponentName(componentName) : std::nullopt;
        if (!variant || !(variant->resourceTypesBits & SSVComponentViewVariant::Localization))
            return {};
        const QByteArray json = readFile(componentStore_->localizationDataURLForVariant(*variant));
        // Unparsable text is cached as an empty object, so it isn't read again for every tag.
        cache_.insert(componentName, QJsonDocument::fromJson(json).object());
    }
    return cache_[componentName].value(currentLanguage_)[tag].toString();
}
