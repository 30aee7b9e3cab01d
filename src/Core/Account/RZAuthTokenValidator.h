#pragma once

#include "Platform/Foundation/Error.h"

#include <optional>

struct RZJSONGetAppUpdateAuthTokenValidation;

inline const QString AuthTokenValidationDomain = QStringLiteral("AuthTokenValidationDomain");

// Whether the server accepted the auth token of the start-up request.
struct RZAuthTokenValidatorResponse
{
    enum Status { Invalid = 2, ShowMessage = 3 }; // other values need no action

    qint64 status = 0;
    QString localizedMessage;
    QString localizedTitle;

    bool hasTexts() const { return !localizedMessage.isEmpty() && !localizedTitle.isEmpty(); }
};

class RZAuthTokenValidator
{
public:
    enum ErrorCode { NotADictionary = 1, NoStatus };
    // Neither is set if the server sent no validation.
    struct Result
    {
        std::optional<RZAuthTokenValidatorResponse> response = {};
        Error error = {};
    };

    static Result processAuthTokenValidationWithMappedResponse(const RZJSONGetAppUpdateAuthTokenValidation *node);
    // Takes the whole start-up response.
    static Result processAuthTokenValidationWithResponse(const QVariantMap &response);
};
