/*
 * Turns the server's verdict on the auth token into a Result, from either the mapped object or the
 * raw response map. Both ways keep two cases apart: no verdict gives an empty Result, and a
 * verdict without a status gives an error.
 */
#include "Core/Account/RZAuthTokenValidator.h"

#include "Core/DataModel/Responses/Application/RZJSONGetAppUpdateAuthTokenValidation.h"
#include "Core/Support/TypedValues.h"

RZAuthTokenValidator::Result
RZAuthTokenValidator::processAuthTokenValidationWithMappedResponse(const RZJSONGetAppUpdateAuthTokenValidation *node)
{
    if (!node)
        return {};
    if (!node->status)
        return {.error = {AuthTokenValidationDomain, NoStatus}};
    return {RZAuthTokenValidatorResponse{*node->status, node->message, node->title}};
}

RZAuthTokenValidator::Result RZAuthTokenValidator::processAuthTokenValidationWithResponse(const QVariantMap &response)
{
    if (isNullValue(response["auth_token_validation"]))
        return {};
    const auto node = objectForKey<QVariantMap>(response, "auth_token_validation");
    if (!node)
        return {.error = {AuthTokenValidationDomain, NotADictionary}};
    const qint64 status = longLongForKey(*node, "status");
    // A status of 0 counts as missing here, while the mapped overload passes on a 0 that is
    // present.
    if (status == 0)
        return {.error = {AuthTokenValidationDomain, NoStatus}};
    return {RZAuthTokenValidatorResponse{status, stringForKey(*node, "message"), stringForKey(*node, "title")}};
}
