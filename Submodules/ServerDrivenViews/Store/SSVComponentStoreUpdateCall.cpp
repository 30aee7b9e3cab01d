/*
 * Translates between the store's records and the JSON of the update call. The request lists each
 * stored component with its hash, and parse turns the answer into a list with unique names that
 * are fit for folders. patchForRequestedComponents must follow parse, as it compares that list
 * with the request to find what the server has dropped.
 */
#include "ServerDrivenViews/Store/SSVComponentStoreUpdateCall.h"

#include "FoundationExtensions/DynamicValue.h"
#include "ServerDrivenViews/SSVFacadeDelegate.h"

#include <QJsonDocument>
#include <QRegularExpression>

static constexpr int protocolVersion = 1;

QVariantMap SSVComponentStoreUpdateCallRequest::dictionaryRepresentation(const SSVClient &client) const
{
    QVariantList statuses;
    for (const SSVComponentViewVariant &component : components) {
        statuses.append(QVariantMap{{"component_name", component.componentName},
                                    {"resource_hash", component.resourceHash.isNull() ? "" : component.resourceHash},
                                    {"is_experiment_on", int(component.isExperimentOn)}});
    }
    QVariantMap body{{"components", statuses},
                     {"version", protocolVersion},
                     {"user_version", client.appVersion},
                     {"device_id", client.deviceId}};
    if (client.isDebug)
        body.insert("is_debug", 1);
    return body;
}

// Keeps names unique in parse and finds the omitted ones in patchForRequestedComponents.
static bool listsComponent(const SSVComponentStoreUpdateCallResponse &response, const QString &name)
{
    return std::ranges::count(response.components, name, &SSVComponentStoreUpdateCallResponseComponent::componentName)
        > 0;
}

// Fails only when the answer as a whole has the wrong form. Single entries that can't be used are
// skipped.
Error SSVComponentStoreUpdateCallResponse::parse(const QByteArray &json)
{
    QJsonParseError parseError;
    const QJsonDocument document = QJsonDocument::fromJson(json, &parseError);
    if (!document.isObject()) {
        const QString message = document.isArray()
            ? "Invalid JSON Response, expected NSDictionary but got NSArray - " + QString::fromUtf8(json.left(200))
            : parseError.errorString();
        return ssvError(SSVError::InvalidResponse, {{"message", message}});
    }
    const QVariantMap response = document.toVariant().toMap();
    if (response["components"].typeId() != QMetaType::QVariantList || !response.contains("version"))
        return ssvError(SSVError::InvalidResponse, response);

    // A missing value, or one that isn't a number, counts as 0.
    const auto integer = [](const QVariant &value) { return numberValue<qint64>(value).value_or(0); };
    // Another version is no error but leaves the list empty, so the patch that follows marks every
    // requested component as withdrawn.
    if (integer(response["version"]) != protocolVersion)
        return {};
    // The pattern must match the whole name, because names become folder names: "Promo_2" passes,
    // while "../a", "a.b" and an empty name don't.
    static const QRegularExpression safeName(QRegularExpression::anchoredPattern("[A-Za-z0-9_]+"));
    for (const QVariant &element : response["components"].toList()) {
        const QVariantMap entry = element.toMap();
        const QString name = entry["component_name"].toString();
        // Of two entries with the same name the first one counts.
        if (!safeName.match(name).hasMatch() || !entry.contains("is_experiment_on") || listsComponent(*this, name))
            continue;
        components.append({.componentName = name,
                           .isExperimentOn = integer(entry["is_experiment_on"]) == 1,
                           .experimentID = integer(entry["experiment_id"]),
                           .experimentTagName = entry["experiment_tag"].toString(),
                           .variant = integer(entry["variant"]),
                           .resourceHash = entry["resource_hash"].toString(),
                           .resourceURL = QUrl(entry["resource_url"].toString())});
    }
    return {};
}

// With A and B stored and a response listing B and C, the result is A as withdrawn, then B and C.
void SSVComponentStoreUpdateCallResponse::patchForRequestedComponents(const SSVComponentStoreUpdateCallRequest &request)
{
    QList<Component> withdrawn;
    for (const SSVComponentViewVariant &stored : request.components) {
        // Only the name is given, and isExperimentOn keeps its default of false, which means
        // withdrawn.
        if (!listsComponent(*this, stored.componentName))
            withdrawn.append({stored.componentName});
    }
    // Withdrawals go first. If a listed component has taken over the experiment tag of an omitted
    // one, its entry is written later and wins in the result's experimentChanges.
    components = withdrawn + components;
}
