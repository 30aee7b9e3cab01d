/*
 * Defines how a legacy request is addressed and written. The method name picks the host, the GET
 * arguments become texts, and the body becomes JSON, which is gzipped when long. Empty values are
 * left out of both parts, with one exception for GET.
 */
#include "Core/Networking/RPCRequisition.h"

#include "Kernio/RZKURLEncode.h"
#include "Platform/Foundation/Gzip.h"

namespace {

std::optional<RZKRequestBody> compressedFormBody(const QVariantMap &arguments)
{
    // These arguments keep their nested structure in the JSON, while the others are turned into
    // text.
    static const QSet<QString> trackingPayload{"track_experiments", "track_goals", "track_stages"};
    if (!jsonData(arguments))
        return {};
    QVariantMap texts;
    for (const auto &[name, argument] : arguments.asKeyValueRange()) {
        const QVariant value = trackingPayload.contains(name) ? argument : QVariant(stringRepresentation(argument));
        if (value != QString())
            texts.insert(name, value);
    }
    std::optional<RZKRequestBody> body = formatterForJSON(texts);
    constexpr qsizetype compressionThreshold = 400;
    // The limit is exclusive: a body of 400 bytes goes as plain JSON, one of 401 is gzipped. The
    // content type changes along with the data, because the server needs it to decode the body.
    if (body && body->data.size() > compressionThreshold)
        body = {"application/x-gzip; contains=application/json", gzipped(body->data)};
    return body;
}

} // namespace

RZKHost RPCRequisition::host() const
{
    static const QSet<QString> secureMethods{"resvanas.processResvana", "mobile.getProfile", "mobile.updateProfile",
                                             "mobile.login"};
    // The match is on the full, case-sensitive name, so a new method goes to the ordinary host
    // until it is listed here.
    return secureMethods.contains(receiver()) ? RZKHost::SecureJSON : RZKHost::JSON;
}

QVariantMap RPCRequisition::requisitesForGet() const
{
    // Empty arguments are dropped, except where the empty value is what clears the setting.
    const bool clearsTravelPurpose = receiver() == "mobile.updateReservationTravelPurpose";
    QVariantMap params;
    for (const auto &[name, value] : requisites().asKeyValueRange()) {
        const QString text = stringRepresentation(value);
        // An empty "travel_purpose" is kept for this one method; in a request for another method
        // the same argument disappears.
        if (!text.isEmpty() || (clearsTravelPurpose && name == "travel_purpose"))
            params.insert(name, text);
    }
    return params;
}

RZKRequestFormatter RPCRequisition::requestFormatter() const
{
    return compressedFormBody;
}
