#pragma once

#include "Platform/Foundation/Singletons.h"
#include "Platform/Foundation/Weak.h"

#include <QJsonObject>

class SSVComponentStore;

// The texts in a component's package. They apply whatever its variant is. Main thread only.
class SSVLocalizationLoader
{
public:
    SSVLocalizationLoader();
    static SSVLocalizationLoader &shared() { return singleton<SSVLocalizationLoader>(); }

    void setComponentStore(Weak<SSVComponentStore> store);
    const QString &currentLanguage() const { return currentLanguage_; }
    void setCurrentLanguage(const QString &code) { currentLanguage_ = code; }

    // Null if the package lacks the tag in the current language.
    QString translatedString(const QString &tag, const QString &componentName);

private:
    Weak<SSVComponentStore> componentStore_;
    QString currentLanguage_;
    QHash<QString, QJsonObject> cache_;
    Subscription componentUpdated_;
};
