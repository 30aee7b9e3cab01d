/*
 * Declares the conversions of requests and responses to maps and back, with which Job saves its
 * state.
 */
#pragma once

#include "Platform/URLLoading/URLRequest.h"
#include "Platform/URLLoading/URLResponse.h"

// Serialisation of requests and responses.
QVariantMap fieldsOf(const URLRequest &request);
URLRequest requestFrom(const QVariantMap &fields);
QVariantMap fieldsOf(const URLResponse &response);
URLResponse responseFrom(const QVariantMap &fields);
