#pragma once

#include "Platform/Foundation/Error.h"
#include "ServerDrivenViews/Store/SSVComponentViewVariant.h"

#include <QUrl>

struct SSVClient
{
    QString appVersion, deviceId;
    bool isDebug = false;
};

// Tells the server which components and packages the device holds.
struct SSVComponentStoreUpdateCallRequest
{
    QList<SSVComponentViewVariant> components;

    QVariantMap dictionaryRepresentation(const SSVClient &client) const;
};

struct SSVComponentStoreUpdateCallResponseComponent
{
    QString componentName;
    bool isExperimentOn = false; // false: withdrawn
    qint64 experimentID = 0;
    QString experimentTagName = {};
    qint64 variant = 0;
    QString resourceHash = {};
    QUrl resourceURL = {};
};

struct SSVComponentStoreUpdateCallResponse
{
    using Component = SSVComponentStoreUpdateCallResponseComponent;

    // Each name occurs once and is safe as a folder name. A response of an unknown version lists none.
    QList<Component> components;

    Error parse(const QByteArray &json);
    // Adds the requested components that the response omits, as withdrawn.
    void patchForRequestedComponents(const SSVComponentStoreUpdateCallRequest &request);
};
