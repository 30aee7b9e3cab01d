/*
 * Runs local listeners that stand in for an application's servers and answers from one simulated
 * world. The HTTP listeners share a single handler, receive(), which isn't told where a request
 * arrived; code that needs to know compares the Host header with a listener's address. receive()
 * refuses foreign hosts, collects the faults that match the path and wraps the exchange in a
 * callback. response() then chooses an answer by path and hands it to that callback, which applies
 * the faults before sending. The callback may run after receive() has returned, because pictures
 * and delayed replies can come later.
 */
#include "servers/Servers/StandInServers.h"

#include "servers/Http/ServerReplies.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/WorldPhoto.h"

#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/Gzip.h"

#include <QJsonDocument>
#include <QRandomGenerator>
#include <QStandardPaths>

#include <algorithm>

namespace {

QString generateName()
{
    // The alphabet leaves out l, o, 0 and 1, which are easily confused. It has exactly 32
    // characters, so bounded(32), which yields 0 to 31, reaches each of them but not the
    // terminating null. Keep both numbers in step.
    constexpr char letters[] = "abcdefghijkmnpqrstuvwxyz23456789";
    QString text;
    for (int i = 0; i < 16; ++i)
        text += QLatin1Char(letters[QRandomGenerator::system()->bounded(32)]);
    return text;
}

// Runs in the constructor's initializer list, because the certificate authority needs the folder
// before the constructor's body starts.
StandInOptions completed(StandInOptions options)
{
    if (options.certificates.isEmpty())
        options.certificates = StandInServers::userFolder();
    // Generated credentials differ with each start, so clients have to take them from
    // description().
    if (options.clientIdentifier.isEmpty())
        options.clientIdentifier = generateName();
    if (options.clientSecret.isEmpty())
        options.clientSecret = generateName();
    return options;
}

// Clients store the URLs of pictures, and users those of pages, so these hosts keep their ports across restarts. The
// ports lie below the range that the system assigns to outgoing connections.
quint16 storedPort(const QString &host, World &world)
{
    // The first call for a host draws a port from 20,000 to 29,999, as the upper bound is
    // exclusive, and saves it; later calls read it back. The database must be open by then, or the
    // port wouldn't outlast the process.
    StoredTable hosts = world.table("hosts");
    if (!hosts.findByKey(host))
        hosts.save({.key = host, .values = {{"port", QRandomGenerator::system()->bounded(20'000, 30'000)}}});
    return quint16(hosts.findByKey(host).value().values["port"].toUInt());
}

ServerReply authenticationRequiredReply()
{
    // HTTP requires that a 401 names the accepted scheme in WWW-Authenticate. Without it, a client
    // that waits for a challenge wouldn't send its credentials.
    ServerReply reply = refusalReply(401, "This client isn't known.");
    reply.headers.emplace_back("WWW-Authenticate", "Basic realm=\"json\"");
    return reply;
}

// Parses arguments from the URL, a form or JSON, optionally compressed. Returns nullopt if the body is invalid. Some
// requests send JSON with the content type of a form.
std::optional<QVariantMap> argumentsOf(const ServerRequest &request)
{
    QVariantMap arguments;
    const auto addAll = [&](const QUrlQuery &query) {
        for (const auto &[name, value] : query.queryItems(QUrl::FullyDecoded))
            arguments.insert(name, value);
    };
    // The URL comes first, so that the body wins if both have an argument: a=1 in the URL and a=2
    // in the body give 2.
    addAll(request.query);
    if (request.body.isEmpty())
        return arguments;
    const QByteArray type = request.headers.value("content-type").toLower();
    // A body may be marked as compressed by its type or by its encoding. With the gzip type,
    // nothing tells the type of the content, so it is parsed as JSON below.
    const bool isCompressed =
        type.startsWith("application/x-gzip") || request.headers.value("content-encoding") == "gzip";
    const std::optional<QByteArray> body = isCompressed ? gunzipped(request.body) : request.body;
    if (!body)
        return {};
    if (type.startsWith("application/x-www-form-urlencoded") && !body->startsWith('{')) {
        // QUrlQuery leaves a plus as it is, but forms use it for a space. It has to be replaced
        // before decoding, while a real plus is still written as %2B: "a+b%2Bc" becomes "a b+c".
        addAll(QUrlQuery(QString::fromUtf8(*body).replace(u'+', QStringLiteral("%20"))));
        return arguments;
    }
    const QJsonDocument document = QJsonDocument::fromJson(*body);
    // Malformed JSON gives a null document, which is no object either, so it is refused here along
    // with arrays.
    if (!document.isObject())
        return {};
    arguments.insert(document.toVariant().toMap());
    return arguments;
}

// The older form of the mobile API: a list of commands, after a context that identifies the user.
QVariantMap executeThread(const QVariantMap &body, const QString &webURL, World &world)
{
    // The user is in the input of the first context entry. If any level is missing, value() and
    // toMap() give empty results, and the commands run without a token.
    const QVariantMap user = body["context"].toList().value(0).toMap().value("input").toMap();
    QVariantMap outputs;
    for (const QVariant &command : body["mythread"].toList()) {
        const QString name = command.toMap().value("command").toString();
        QVariantMap input = command.toMap().value("input").toMap();
        // Adds the arguments under the names auth_token and languagecode, replacing any that the
        // command had under these names.
        input.insert({{"auth_token", user["token"]}, {"languagecode", input.value("language")}});
        // Results are keyed by name between percent signs, so if a command occurs twice, the later
        // result replaces the earlier one.
        outputs.insert(u'%' + name + u'%', callServerMethod(ServerCall(name, input, webURL), world));
    }
    return {{"mythread", outputs}};
}

} // namespace

// Members are initialized in the order of their declaration: error_ comes after authority_ and can
// therefore take its error. After an early return the listeners are still null, so callers must
// check error() before they use description() or send requests.
StandInServers::StandInServers(const StandInOptions &options)
    : options_(completed(options)), world_(options.seed), authority_(options_.certificates), error_(authority_.error())
{
    if (!error_.isEmpty())
        return;
    // A true result from openDatabase() is treated as failure. The database is opened before the
    // listeners, because storedPort() reads from it.
    const bool isPersistent = !options_.database.isEmpty();
    if (isPersistent && world_.openDatabase(options_.database)) {
        error_ = QStringLiteral("Can't open %1; --reset replaces it").arg(options_.database);
        return;
    }
    certificate_ = authority_.valid();
    // The listeners get a function instead of a certificate, so that a fault can change the answer
    // while they run. The push service gets the valid certificate itself, which the fault doesn't
    // affect.
    const auto certificate = [this] {
        return faults_.shouldUseExpiredCertificate() ? authority_.expired() : certificate_;
    };
    const auto handler = [this](const ServerRequest &request, const Exchange &exchange) { receive(request, exchange); };
    // Use two hosts, so that tests can detect data sent to the wrong one.
    const QHostAddress host(QStringLiteral("127.0.0.1"));
    const QHostAddress secureHost(QStringLiteral("127.0.0.2"));
    // Port 0 lets the system choose a free one. Even if both JSON listeners end up on the same
    // loopback address, their ports differ, so comparisons of host and port still tell them apart.
    json_ = std::make_unique<HttpListener>(host, 0, certificate, handler);
    secureJSON_ = std::make_unique<HttpListener>(secureHost, 0, certificate, handler);
    if (secureJSON_->address().isEmpty()) // some systems have only one loopback address
        secureJSON_ = std::make_unique<HttpListener>(host, 0, certificate, handler);
    // These two ports are stored only with a database. A world in memory would forget them, so it
    // takes any free port.
    web_ = std::make_unique<HttpListener>(host, isPersistent ? storedPort("web", world_) : 0, certificate, handler);
    pages_ = std::make_unique<HttpListener>(host, isPersistent ? storedPort("pages", world_) : 0, nullptr, handler);
    control_ = std::make_unique<HttpListener>(host, 0, nullptr, handler);
    pushes_ = std::make_unique<PushService>(host, certificate_, world_);
    if (json_->address().isEmpty() || secureJSON_->address().isEmpty() || web_->address().isEmpty()
        || pages_->address().isEmpty() || control_->address().isEmpty() || pushes_->address().isEmpty())
        error_ = QStringLiteral("No free port on this machine");
}

QString StandInServers::userFolder()
{
    return QStandardPaths::writableLocation(QStandardPaths::GenericDataLocation) + "/resvana-servers";
}

QVariantMap StandInServers::description() const
{
    const QString json = json_->address();
    const QString web = web_->address();
    // Several services share a listener and differ only in the first part of the path, which
    // response() looks at. The prefixes here must therefore match its cases and the registered
    // paths. The certificate is the valid one, even while a fault makes the listeners present the
    // expired one.
    return {{"xyUrl", json + "/"},
            {"xmlUrl", json + "/json"},
            {"xmlSecureUrl", secureJSON_->address() + "/json"},
            {"webUrl", web + "/"},
            {"webMobileUrl", web + "/"},
            {"webSecureUrl", secureJSON_->address() + "/"},
            {"pagesUrl", pages_->address() + "/"},
            {"ugUploadUrl", json + "/upload/"},
            {"staticAssetsUrl", web + "/"},
            {"intercomUrl", json + "/"},
            {"facebookUrl", web + "/facebook/"},
            {"facebookApplication", "facebook_" + options_.clientIdentifier},
            {"googleUrl", web + "/google/"},
            {"googleClientIdentifier", "google_" + options_.clientIdentifier},
            {"wechatUrl", web + "/wechat/"},
            {"wechatApplication", "wechat_" + options_.clientIdentifier},
            {"translationUrl", web + "/translation/"},
            {"translationKey", "translation_" + options_.clientIdentifier},
            {"geocoderUrl", web + "/geocoder/"},
            {"mapsUrl", web + "/maps/"},
            {"ridesUrl", web + "/rides/"},
            {"pushUrl", pushes_->address()},
            {"storeUrl", web + "/store/"},
            {"certificateAuthority", authority_.certificatePath()},
            {"certificate", QString(certificate_.localCertificate().toDer().toBase64())},
            {"clientIdentifier", options_.clientIdentifier},
            {"clientSecret", options_.clientSecret},
            {"apiUserKey", "key_" + options_.clientIdentifier},
            {"apiSecret", "secret_" + options_.clientSecret},
            {"control", control_->address() + "/control/"}};
}

void StandInServers::receive(const ServerRequest &request, const Exchange &exchange)
{
    const bool isControl = request.path.startsWith("/control/");
    // Any web page can send requests to this machine, and read the responses if its own host name leads here.
    const QString host = QUrl::fromEncoded("http://" + request.headers.value("host")).host();
    const bool isLocal = host == u"localhost" || !QHostAddress(host).isNull();
    // Browsers send no Origin with some cross-site requests, such as a GET for an image, but they
    // mark those in Sec-Fetch-Site. Only control requests are held to this, so pages can still use
    // the other services.
    const bool isOfOtherPage =
        request.headers.contains("origin") || request.headers.value("sec-fetch-site") == "cross-site";
    if (!isLocal || (isControl && isOfOtherPage))
        return exchange.reply(refusalReply(403, "Other web pages have no access. Use 127.0.0.1 as the host."));

    // Control requests meet no faults, so a fault that matches every path can still be cleared.
    // Refused requests have returned above and don't reach takeMatching().
    const std::vector<ServerFaults::Switch> met =
        isControl ? std::vector<ServerFaults::Switch>() : faults_.takeMatching(request.path);
    const auto meets = [&](ServerFault fault) { return std::ranges::find(met, fault, &ServerFaults::Switch::fault); };
    // Dropping comes before response(), so the call has no effect on the world.
    if (meets(ServerFault::Drop) != met.end()) {
        exchange.closeConnection();
        return;
    }
    const bool isCutShort = meets(ServerFault::Truncate) != met.end();
    const auto delay = meets(ServerFault::Delay);
    // Amounts are in milliseconds: 1500 gives 1.5 seconds.
    const double seconds = delay == met.end() ? 0 : delay->amount / 1000.0;
    const auto slow = meets(ServerFault::Slow);
    const double slowness = slow == met.end() ? 0 : slow->amount / 1000.0;
    // Captures by value, because the locals of receive() may be gone when the reply is ready. A
    // copy of the exchange goes along for the same reason.
    const auto finish = [=](ServerReply reply) {
        for (const ServerFaults::Switch &fault : met)
            applyFault(reply, fault);
        // Cutting short wins over slowness if both are set. A delay combines with either, as it
        // only postpones this function.
        const auto send = [=] {
            if (isCutShort)
                exchange.replyInPart(reply);
            else if (slowness > 0)
                exchange.replySlowly(reply, slowness);
            else
                exchange.reply(reply);
        };
        // The delay starts when the reply is ready, so it adds to the time that the answer took.
        // Nothing here keeps the result of after(); release() gives up its ownership, so that the
        // timer outlives this call.
        if (seconds == 0)
            send();
        else
            Clock::after(seconds, send).release();
    };
    // A refused call changes nothing.
    if (meets(ServerFault::Fault) != met.end())
        finish({});
    else
        response(request, finish);
}

// Methods are recognized by the last part of the path, whatever precedes it, so /json/mobile.x is
// a method call; the later cases go by the first part. For registered paths, an ending is cut off:
// "reset.html" finds "reset". Each case has to see that finish is called, or the client would wait
// for a reply.
void StandInServers::response(const ServerRequest &request, std::function<void(ServerReply)> finish)
{
    const QStringList path = request.path.split(u'/', Qt::SkipEmptyParts);
    // last() must not be called on an empty list, which the path "/" gives.
    const QString last = path.isEmpty() ? QString() : path.last();
    // A browser would load no photos from a host with an unknown certificate.
    const bool isForBrowser = pages_->address().endsWith("//" + request.headers.value("host"));
    const QString site = (isForBrowser ? pages_ : web_)->address();
    if (last.startsWith("mobile.") || last.startsWith("resvanas."))
        finish(callMethod(last, request));
    else if (last == "execute")
        finish(executeCommands(request));
    else if (path.value(0) == "geocoder")
        finish(geocode(last, request));
    else if (path.value(0) == "images")
        showPicture(path, finish);
    else if (path.value(0) == "control")
        finish(control(request));
    else if (ServerFile *maker = serverFile(path.value(0)))
        maker(request, world_, finish);
    else if (ServerPath *handler = serverPath(path.value(0).section(u'.', 0, 0)))
        finish(handler(request, ServerCall(request.path, argumentsOf(request).value_or(QVariantMap()), site), world_));
    else
        finish(refusalReply(404, "There is nothing at " + request.path.toUtf8()));
}

// Checks the client, the host and the body in this order before it calls the method, so a refused
// request leaves the world unchanged.
ServerReply StandInServers::callMethod(const QString &method, const ServerRequest &request)
{
    if (!isKnownClient(request, options_.clientIdentifier, options_.clientSecret))
        return authenticationRequiredReply();
    // An address ends in host and port, as does the Host header, so this tells which listener the
    // client meant. The slashes keep a header with only the end of the host from matching.
    const bool isOnSecureHost = secureJSON_->address().endsWith("//" + request.headers.value("host"));
    if (method == "resvanas.processResvana" && (!isOnSecureHost || !request.isPost))
        return refusalReply(403, "A reservation has to be posted to the secure host.");
    const std::optional<QVariantMap> arguments = argumentsOf(request);
    if (!arguments)
        return refusalReply(400, "The body can't be read.");
    ServerReply reply = jsonReply(callServerMethod(ServerCall(method, *arguments, web_->address()), world_));
    // Only known clients whose body could be read get this far, so other requests neither use up a
    // token nor get one.
    renewToken(request, reply);
    return reply;
}

// Simulates the system's geocoder, which needs no client authentication.
ServerReply StandInServers::geocode(const QString &question, const ServerRequest &request)
{
    // An unreadable body counts as no arguments here, while callMethod() refuses it.
    const QVariantMap arguments = argumentsOf(request).value_or(QVariantMap());
    return jsonReply(callServerMethod(ServerCall(question, arguments, web_->address()), world_));
}

// Executes mobile API commands, each given by name with its arguments.
ServerReply StandInServers::executeCommands(const ServerRequest &request)
{
    // These credentials differ from those of callMethod() by their prefixes. They must match
    // apiUserKey and apiSecret in description().
    if (!isKnownClient(request, "key_" + options_.clientIdentifier, "secret_" + options_.clientSecret))
        return authenticationRequiredReply();
    const std::optional<QVariantMap> commands = argumentsOf(request);
    if (!commands)
        return refusalReply(400, "The body can't be read.");
    if (commands->contains("mythread"))
        return jsonReply(executeThread(*commands, web_->address(), world_));
    QVariantMap responses;
    for (const auto &[name, arguments] : commands->asKeyValueRange()) {
        // Arguments from the URL arrive in the same map as plain strings. They aren't commands, so
        // only entries that are objects themselves are executed.
        if (arguments.typeId() == QMetaType::QVariantMap)
            responses.insert(name, callServerMethod(ServerCall(name, arguments.toMap(), web_->address()), world_));
    }
    return jsonReply(responses);
}

bool StandInServers::isKnownClient(const ServerRequest &request, const QString &user, const QString &password)
{
    // HTTP Basic authentication sends the Base64 form of user:password. The whole header is
    // compared, so a missing one, which is empty, doesn't match.
    const QString credentials = user + u':' + password;
    return request.headers.value("authorization") == "Basic " + credentials.toUtf8().toBase64();
}

void StandInServers::renewToken(const ServerRequest &request, ServerReply &reply)
{
    constexpr int usesOfAToken = 50;
    const auto uses = tokenUses_.find(request.headers.value("b-t"));
    // A new token starts at 0, and each request that carries it adds 1. Uses 1 to 49 return here;
    // the 50th brings the count to 50 and gets a new token. The old one stays above the limit, so
    // each further use of it yields another token. A request with an unknown token, or none, gets
    // one at once.
    if (uses != tokenUses_.end() && ++*uses < usesOfAToken)
        return;
    const QByteArray token = generateName().toLatin1();
    tokenUses_.insert(token, 0);
    reply.headers.emplace_back("B-T-S", token);
}

// images / hotel, city, guide or the subject of a city's picture / size / number.jpg
void StandInServers::showPicture(const QStringList &path, const std::function<void(ServerReply)> &finish)
{
    // "12.jpg" gives 12, and anything that isn't a number gives 0. value() makes a path with too
    // few parts yield empty text.
    const qint64 id = path.value(3).section(u'.', 0, 0).toLongLong();
    std::optional<WorldPhoto> photo;
    if (path.value(1) == "city") {
        if (const AtlasPlace *city = world_.atlas().find(PlaceKind::City, id))
            photo = WorldPhoto::of(*city);
    } else if (path.value(1) == "guide") {
        photo = world_.guidePhoto(id);
    } else if (path.value(1) != "hotel") {
        // Any word other than city, guide and hotel is taken as a subject:
        // images/museum/SIZE/12.jpg is the museum picture of city 12.
        if (const AtlasPlace *city = world_.atlas().find(PlaceKind::City, id))
            photo = WorldPhoto::of(*city, path.value(1));
    } else if (const WorldProperty *property = world_.property(WorldPhoto::propertyId(id))) {
        // The property follows from the photo's id, but it needn't have a photo with that id, so
        // its photos are searched.
        const std::vector<WorldPhoto> photos = WorldPhoto::of(*property);
        const auto found = std::ranges::find(photos, id, &WorldPhoto::id);
        if (found != photos.end())
            photo = *found;
    }
    // An unknown picture and an unknown size both end up as nullopt, and so in the same 404. After
    // this check, photo has a value too.
    const std::optional<QSize> size = photo ? PhotoStudio::size(path.value(2), photo->aspectRatio) : std::nullopt;
    if (!size) {
        finish(refusalReply(404, "There is no such picture."));
        return;
    }
    // The callback holds its own copy of finish, so the studio may call it after this function has
    // returned. Clients may cache the picture for 86400 seconds, which is a day.
    studio_.take(*photo, *size, [finish](const QByteArray &jpeg) {
        finish({200, "image/jpeg", jpeg, {{"Cache-Control", "max-age=86400"}}});
    });
}

// The control listener keeps its connections, so that the reply to a request that came through it
// and set a fault can still be sent.
void StandInServers::dropConnections()
{
    json_->dropConnections();
    secureJSON_->dropConnections();
}

// POST sets a fault; GET lists the active ones.
ServerReply StandInServers::control(const ServerRequest &request)
{
    const QVariantMap wanted = QJsonDocument::fromJson(request.body).toVariant().toMap();
    if (request.path == "/control/faults") {
        if (request.isPost && wanted.value("clear").toBool()) {
            faults_.clear();
        } else if (request.isPost) {
            // An empty text means success. A rejected fault leaves the connections open.
            const QString problem = faults_.set(wanted);
            if (!problem.isEmpty())
                return refusalReply(400, problem.toUtf8());
            dropConnections();
        }
        return jsonReply(faults_.list());
    }
    if (request.path == "/control/experiments") {
        // New values are merged into the existing ones. A request without a body adds nothing and
        // so just lists them. A variant that isn't a number becomes 0.
        for (const auto &[tag, variant] : wanted.asKeyValueRange())
            world_.experiments.insert(tag, variant.toInt());
        QVariantMap variants;
        for (const auto &[tag, variant] : world_.experiments.asKeyValueRange())
            variants.insert(tag, variant);
        return jsonReply(variants);
    }
    // Section 0 is the empty text before the first slash and section 1 is "control", so
    // /control/a/b gives "a/b".
    const QVariant result = runControl(request.path.section(u'/', 2), wanted);
    ServerReply reply = jsonReply(result);
    // A result whose code is missing or 0, or that isn't a map, counts as success and keeps its
    // status.
    if (const int code = result.toMap().value("code").toInt())
        reply.status = code == int(ServerFaultCode::UnknownMethod) ? 404 : 400;
    return reply;
}

// Serves HTTP requests and direct callers alike; the latter meet no faults. The prefix must be the
// one under which the commands are registered.
QVariant StandInServers::runControl(const QString &name, const QVariantMap &arguments)
{
    return callServerMethod(ServerCall("control/" + name, arguments, web_->address()), world_);
}
