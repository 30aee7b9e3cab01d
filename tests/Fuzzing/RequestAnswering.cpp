/*
 * Lets a simulated world answer one request: arguments without a "path" call a server method,
 * which must return a valid value, and others go to the handler of the path.
 */
#include "Fuzzing/Readers.h"

#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

#include <QJsonDocument>

bool canAnswerRequest(const QByteArray &json)
{
    static World world(1);
    // The world outlives each call, so the changes of the last request are undone first.
    world.resetState();
    const QVariantMap arguments = QJsonDocument::fromJson(json).toVariant().toMap();
    const ServerCall call(arguments["method"].toString(), arguments, "https://servers.test");
    if (!arguments.contains("path"))
        return callServerMethod(call, world).isValid();
    const ServerRequest request{.isPost = true,
                                .path = arguments["path"].toString(),
                                .query = {},
                                .headers = {{"content-type", arguments["type"].toByteArray()}},
                                .body = arguments["body"].toByteArray()};
    // The first folder without its extension names the handler: "/upload.php" gives "upload".
    ServerPath *const handler = serverPath(request.path.section(u'/', 1, 1).section(u'.', 0, 0));
    return !handler || handler(request, call, world).status >= 200;
}
