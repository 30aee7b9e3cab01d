#pragma once

#include "servers/Http/ServerFaults.h"
#include "servers/Http/ServerMessages.h"

class QImage;

ServerReply jsonReply(const QVariant &value, int status = 200);
ServerReply htmlReply(const QString &page);
ServerReply pngReply(const QImage &image);
ServerReply refusalReply(int status, const QByteArray &text);
// Changes the reply as the fault asks. Faults of the connection are the listener's.
void applyFault(ServerReply &reply, const ServerFaults::Switch &fault);
