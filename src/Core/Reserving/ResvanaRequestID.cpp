#include "Core/Reserving/ResvanaRequestID.h"

#include "Core/Support/Errors/ResvanaError.h"

#include <QUuid>

const QString &ResvanaRequestID::current()
{
    if (id_.isEmpty())
        id_ = QUuid::createUuid().toString(QUuid::WithoutBraces);
    return id_;
}

void ResvanaRequestID::requestDidComplete(const Error &error)
{
    // The client's own codes in this domain, for an empty or unreadable response, are negative.
    const bool isRefusal = error.domain() == RPCErrorDomain && error.code() > 0;
    if (!error || isRefusal)
        id_.clear();
}
