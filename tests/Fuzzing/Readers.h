#pragma once

#include <QByteArray>

// Each function reads outside input of one kind with everything that reads such input, and uses the results. It returns
// false if they are inconsistent.

// A response of a server, a push, or a record that an earlier version stored.
bool canParseResponse(const QByteArray &json);
// A request to the stand-in servers: the arguments, with the "method" or, for an upload, the "path", "type" and "body".
bool canAnswerRequest(const QByteArray &json);
// A web page, with its forms and its layout.
bool canReadPage(const QByteArray &page);
// A styled text, a date, an HTTP header, or what someone typed.
bool canReadText(const QByteArray &text);
// A property list, a map or one of its tiles, a picture, or compressed data.
bool canReadFile(const QByteArray &file);
// An archive. Nothing may appear outside the folder, nor more than the limits allow.
bool canExtractSafely(const QByteArray &archive);
