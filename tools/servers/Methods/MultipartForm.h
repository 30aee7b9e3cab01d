#pragma once

#include "servers/Http/ServerMessages.h"

// The parts of a multipart/form-data body, by field name. Empty if the body is of another type.
QHash<QString, QByteArray> parseMultipartForm(const ServerRequest &request);
