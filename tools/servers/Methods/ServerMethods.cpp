/*
 * Registers handlers by name and passes each method call to its handler. The registration macros
 * fill the tables from static initializers, before callServerMethod(), serverPath() and
 * serverFile() look anything up. Each handler signature has its own table, so a method and a path
 * can share a name.
 */
#include "servers/Methods/ServerMethods.h"

#include "servers/Methods/CallObserver.h"
#include "servers/World/World.h"

#include <QHash>

// The registered handlers of one signature, by name.
template <class Handler>
static QHash<QString, Handler *> &registered()
{
    // Constructed on first use, so a static initializer in another file can register before this
    // file's statics exist.
    static QHash<QString, Handler *> handlers;
    return handlers;
}

template <class Handler>
static bool registerHandler(const char *name, Handler *handler)
{
    if (registered<Handler>().contains(name))
        qFatal("The handler of %s is registered twice", name);
    registered<Handler>().insert(name, handler);
    return true;
}

bool registerServerMethod(const char *name, ServerMethod *method)
{
    return registerHandler(name, method);
}

static bool isFault(const QVariant &response)
{
    // A response that isn't a map converts to an empty one and counts as a success.
    const QVariantMap values = response.toMap();
    return values.contains("code") && values.contains("message");
}

QVariant callServerMethod(const ServerCall &call, World &world)
{
    ServerMethod *method = registered<ServerMethod>().value(call.method());
    if (!method)
        return serverFault(ServerFaultCode::UnknownMethod, call, "there is no such method");
    // Comes before the lookup of earlier changes, so the observer receives repeated calls too.
    world.state<CallObserver>().receive(call);
    if (!call.has("change_id"))
        return method(call, world);

    StoredTable changes = world.table("changes");
    // The method is part of the key, so two methods can use the same "change_id" independently.
    const QString key = call.method() + u' ' + call.text("change_id");
    if (const auto earlier = changes.findByKey(key))
        return earlier->values["response"];
    const QVariant response = method(call, world);
    if (!isFault(response))
        changes.save({.key = key, .values = {{"response", response}}});
    return response;
}

bool registerServerPath(const char *folder, ServerPath *handler)
{
    return registerHandler(folder, handler);
}

ServerPath *serverPath(const QString &folder)
{
    return registered<ServerPath>().value(folder);
}

bool registerServerFile(const char *folder, ServerFile *handler)
{
    return registerHandler(folder, handler);
}

ServerFile *serverFile(const QString &folder)
{
    return registered<ServerFile>().value(folder);
}
