#include "servers/Methods/ServerMethods.h"

#include <QHash>

namespace {

QHash<QString, ServerMethod *> &methods()
{
    static QHash<QString, ServerMethod *> methods;
    return methods;
}

QHash<QString, ServerPath *> &paths()
{
    static QHash<QString, ServerPath *> paths;
    return paths;
}

QHash<QString, ServerFile *> &files()
{
    static QHash<QString, ServerFile *> files;
    return files;
}

} // namespace

bool registerServerMethod(const char *name, ServerMethod *method)
{
    if (methods().contains(name))
        qFatal("The server method %s is registered twice", name);
    methods().insert(name, method);
    return true;
}

QVariant callServerMethod(const ServerCall &call, World &world)
{
    ServerMethod *method = methods().value(call.method());
    return method ? method(call, world) : serverFault(ServerFaultCode::UnknownMethod, call, "there is no such method");
}

bool registerServerPath(const char *folder, ServerPath *handler)
{
    if (paths().contains(folder))
        qFatal("The server path %s is registered twice", folder);
    paths().insert(folder, handler);
    return true;
}

ServerPath *serverPath(const QString &folder)
{
    return paths().value(folder);
}

bool registerServerFile(const char *folder, ServerFile *handler)
{
    if (files().contains(folder))
        qFatal("The server's folder %s is registered twice", folder);
    files().insert(folder, handler);
    return true;
}

ServerFile *serverFile(const QString &folder)
{
    return files().value(folder);
}
