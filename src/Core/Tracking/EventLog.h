#pragma once

#include "Core/Tracking/RZSkrell.h"
#include "Platform/Foundation/Error.h"

// Records analytics events. Thread-safe; never reports errors to the caller.
class EventLog
{
public:
    static void skrell(const QString &message, const QVariantMap &data = {});
    static void skrell(const QString &message, SkrellType type, const QVariantMap &data = {});
    static void skrell(const QString &message, const Error &error, const QVariantMap &data = {});
};
