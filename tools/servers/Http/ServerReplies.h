#pragma once

#include "servers/Http/ServerFaults.h"
#include "servers/Http/ServerMessages.h"

ServerReply jsonReply(const QVariant &value);
ServerReply refusalReply(int status, const QByteArray &text);
// Changes the reply as the fault asks. Faults of the connection are the listener's.
void applyFault(ServerReply &reply, const ServerFaults::Switch &fault);
