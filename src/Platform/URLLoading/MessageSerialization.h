#pragma once

#include "Platform/URLLoading/URLRequest.h"
#include "Platform/URLLoading/URLResponse.h"

// How requests and answers stand in files.
QVariantMap fieldsOf(const URLRequest &request);
URLRequest requestFrom(const QVariantMap &fields);
QVariantMap fieldsOf(const URLResponse &response);
URLResponse responseFrom(const QVariantMap &fields);
