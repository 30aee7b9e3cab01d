#pragma once

#include "servers/Http/ServerMessages.h"
#include "servers/Methods/ServerCall.h"

#include <functional>

// Returns the response of the method that the call names, or a fault if there is no such method. A change that the
// client sends again with the same "change_id" is made once, and gets the first response again. A refusal isn't kept.
QVariant callServerMethod(const ServerCall &call, World &world);

// Aborts if the name is already registered.
bool registerServerMethod(const char *name, ServerMethod *method);

// Goes below the function: SERVER_METHOD("mobile.getDeals", getDeals);
#define SERVER_METHOD(name, function)                                                                                  \
    [[maybe_unused]] static const bool function##IsRegistered = registerServerMethod(name, function)

// A control command changes the world from outside. It has the signature of a method, and is called with a POST of JSON
// arguments to the control URL followed by its name. It refuses by returning a serverFault().
#define SERVER_CONTROL(name, function) SERVER_METHOD("control/" name, function)

// Handles every request whose path starts with a given name, up to a slash or a dot: files, pages and uploads. The
// client isn't authenticated. The call holds the arguments of the URL and of a form.
using ServerPath = ServerReply(const ServerRequest &request, const ServerCall &call, World &world);
ServerPath *serverPath(const QString &folder);
bool registerServerPath(const char *folder, ServerPath *handler);

// A path handler for files that take long to make. It replies when they are ready.
using ServerFile = void(const ServerRequest &request, World &world, std::function<void(ServerReply)> finish);
ServerFile *serverFile(const QString &folder);
bool registerServerFile(const char *folder, ServerFile *handler);

#define SERVER_FILE(folder, function)                                                                                  \
    [[maybe_unused]] static const bool function##IsRegistered = registerServerFile(folder, function)

// SERVER_PATH("avatars", serveAvatar);
#define SERVER_PATH(folder, function)                                                                                  \
    [[maybe_unused]] static const bool function##IsRegistered = registerServerPath(folder, function)
