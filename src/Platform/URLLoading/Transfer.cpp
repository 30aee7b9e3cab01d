/*
 * Takes one HTTP request to its final response and reports head, body and end to a listener.
 * start() tries the cache and then send(), whose reply drives readHead(), readBody() and
 * replyFinished(). From there the request is sent again for a redirect, a password or a connection
 * lost before sending, or it ends in conclude() or fail(). State about the current reply is reset
 * by each send(), while the counters for redirects and unsent attempts span the whole transfer. A
 * null reply_ tells a caller that the step it just ran has ended the transfer.
 */
#include "Platform/URLLoading/Transfer.h"

#include "Platform/URLLoading/Authorization.h"
#include "Platform/URLLoading/NetworkMonitor.h"
#include "Platform/URLLoading/NonReplayableBody.h"
#include "Platform/URLLoading/TrustedAuthorities.h"

#include <QBuffer>
#include <QFile>
#include <QNetworkAccessManager>
#include <QPointer>

namespace {

// Twenty redirects are followed; the twenty-first fails the transfer.
constexpr int maxRedirects = 20;
// The challenge handler sees 0, 1 and 2 previous failures. A fourth challenge isn't passed on, and
// its 401 becomes the response.
constexpr int maxPasswordAttempts = 3;
// Counts the first attempt, so a request is resent at most twice.
constexpr int maxUnsentAttempts = 3;

// Without a Location header there is nowhere to go, and the response is treated as final.
bool isRedirect(const URLResponse &response)
{
    switch (response.status) {
    case 301:
    case 302:
    case 303:
    case 307:
    case 308: return response.headers.contains(u"Location");
    default: return false;
    }
}

// Makes an implicit port comparable with an explicit one: https without a port equals https with
// port 443.
int portOf(const QUrl &url)
{
    return url.port(url.scheme() == u"https" ? 443 : 80);
}

// Decides whether a request goes out without a body through Qt's get() or head(), and whether its
// response may be stored in the cache.
bool isSafeMethod(const URLRequest &request)
{
    return (request.method == u"GET" || request.method == u"HEAD") && !request.hasSideEffects;
}

URLRequest redirectedBy(const URLResponse &response, const URLRequest &request)
{
    URLRequest next = request;
    next.url = request.url.resolved(QUrl(response.headers.value(u"Location")));
    // A 303 turns other methods into GET, while 301 and 302 do so just for POST. A PUT answered
    // with 302 stays a PUT, and 307 and 308 keep method and body. A HEAD without side effects
    // stays a HEAD even after a 303.
    const bool switchesToGet = response.status == 303 || (response.status <= 302 && request.method == u"POST");
    if (switchesToGet && !isSafeMethod(request)) {
        next.method = "GET";
        next.body.clear();
        next.headers.remove(u"Content-Type");
        next.headers.remove(u"Content-Length");
    }
    // Credentials stay with the host and port they were meant for. A move from http to https on
    // the same host also counts, as the port changes from 80 to 443. Cookies for the new address
    // are added later by makeMessage().
    if (next.url.host() != request.url.host() || portOf(next.url) != portOf(request.url)) {
        for (const QString &name : request.hostBoundHeaders + QStringList{"Authorization", "Cookie"})
            next.headers.remove(name);
    }
    return next;
}

URLResponse headOf(const QNetworkReply &reply)
{
    URLResponse response{reply.url(), reply.attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt()};
    // Qt joins repeated Set-Cookie headers with line breaks, which are turned into the comma form
    // used for other repeated headers.
    for (const auto &[name, value] : reply.rawHeaderPairs())
        response.headers.set(QString::fromLatin1(name), QString::fromUtf8(value).replace("\n", ", "));
    // For a body that will be decoded, the header gives the encoded size, which doesn't match the
    // bytes the listener receives, so the length is left unset.
    const QVariant length = reply.header(QNetworkRequest::ContentLengthHeader);
    if (length.isValid() && !ContentDecoder::supports(response.headers.value(u"Content-Encoding")))
        response.expectedLength = length.toLongLong();
    return response;
}

// An HTTP error status is a normal response, not a failure.
std::optional<URLError::Code> failureOf(const QNetworkReply &reply)
{
    switch (reply.error()) {
    case QNetworkReply::NoError: return {};
    case QNetworkReply::ConnectionRefusedError:
    case QNetworkReply::ProxyConnectionRefusedError: return URLError::CannotConnectToHost;
    case QNetworkReply::HostNotFoundError:
    case QNetworkReply::ProxyNotFoundError: return URLError::CannotFindHost;
    case QNetworkReply::TimeoutError: return URLError::TimedOut;
    case QNetworkReply::SslHandshakeFailedError: return URLError::SecureConnectionFailed;
    case QNetworkReply::RemoteHostClosedError:
    case QNetworkReply::TemporaryNetworkFailureError:
    case QNetworkReply::ContentReSendError: return URLError::ConnectionLost;
    case QNetworkReply::ProtocolFailure: return URLError::BadServerResponse;
    default: break;
    }
    // A 404 with Qt's own error for it counts as success here, while a 200 with an unlisted error
    // was cut short. Without a status, no response head has arrived.
    const int status = reply.attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt();
    // Qt has errors of its own for these statuses. Any other error has cut the response short.
    if (status >= 400 && reply.error() != QNetworkReply::UnknownNetworkError)
        return {};
    if (status > 0)
        return URLError::ConnectionLost;
    return reply.error() == QNetworkReply::UnknownNetworkError ? URLError::CannotConnectToHost : URLError::Unknown;
}

// Classifies certificate errors as recoverable or fatal.
TrustResult resultOf(const QList<QSslError> &errors, URLError::Code &failure)
{
    // Holds unless an error below is more specific. For a self-signed certificate that has also
    // expired, the result is Ask with CertificateHasBadDate. One error outside the list is enough
    // for Deny, whatever came before it.
    failure = URLError::CertificateHasUnknownRoot;
    for (const QSslError &error : errors) {
        switch (error.error()) {
        case QSslError::CertificateExpired: failure = URLError::CertificateHasBadDate; break;
        case QSslError::CertificateNotYetValid: failure = URLError::CertificateNotYetValid; break;
        case QSslError::HostNameMismatch: failure = URLError::CertificateUntrusted; break;
        case QSslError::SelfSignedCertificate:
        case QSslError::SelfSignedCertificateInChain:
        case QSslError::UnableToGetLocalIssuerCertificate:
        case QSslError::UnableToVerifyFirstCertificate:
        case QSslError::CertificateUntrusted: break;
        default: failure = URLError::CertificateUntrusted; return TrustResult::Deny;
        }
    }
    return TrustResult::Ask;
}

} // namespace

// The configuration and the listener are held by reference and must outlive the transfer. Headers
// of the request take precedence over those of the session.
Transfer::Transfer(std::shared_ptr<QNetworkAccessManager> manager, const URLSessionConfiguration &configuration,
                   URLRequest request, const QString &uploadFile, TransferListener &listener)
    : manager_(std::move(manager)), configuration_(configuration), request_(std::move(request)),
      uploadFile_(uploadFile), listener_(listener)
{
    for (const auto &[name, value] : configuration_.headers) {
        if (!request_.headers.contains(name))
            request_.headers.set(name, value);
    }
    idle_.setSingleShot(true);
    connect(&idle_, &QTimer::timeout, this, [this] { fail(URLError::TimedOut); });
}

// Also the way on after a redirect, so the new address gets its own cache lookup.
void Transfer::start()
{
    if (!hasEnded_ && !respondFromCache())
        send();
}

bool Transfer::respondFromCache()
{
    using Policy = URLRequest::CachePolicy;
    const Policy policy = request_.cachePolicy;
    // Clears the entry of the address before a redirect, which must not be used to revalidate the
    // new one.
    cached_.reset();
    if (configuration_.cache && policy != Policy::IgnoreCache)
        cached_ = configuration_.cache->responseFor(request_);
    // Only FollowServer insists on a fresh entry. A stale one stays in cached_, so that
    // makeMessage() can ask the server whether it is still valid.
    if (cached_ && (policy != Policy::FollowServer || cached_->isFresh())) {
        deliverCached();
        return true;
    }
    if (policy == Policy::CacheOnly) {
        fail(URLError::ResourceUnavailable);
        return true;
    }
    return false;
}

QNetworkRequest Transfer::makeMessage() const
{
    QNetworkRequest message(request_.url);
    // Redirects, caching, cookies and passwords are handled by this class, so Qt's own handling is
    // turned off. Otherwise Qt could act on a response before the listener or the challenge
    // handler is asked.
    message.setAttribute(QNetworkRequest::RedirectPolicyAttribute, QNetworkRequest::ManualRedirectPolicy);
    message.setAttribute(QNetworkRequest::CacheLoadControlAttribute, QNetworkRequest::AlwaysNetwork);
    message.setAttribute(QNetworkRequest::CookieLoadControlAttribute, QNetworkRequest::Manual);
    message.setAttribute(QNetworkRequest::CookieSaveControlAttribute, QNetworkRequest::Manual);
    message.setAttribute(QNetworkRequest::AuthenticationReuseAttribute, QNetworkRequest::Manual);
    // With HTTP/2, the request would be sent before we have checked the server's certificate.
    message.setAttribute(QNetworkRequest::Http2AllowedAttribute, false);
    message.setSslConfiguration(TrustedAuthorities::configuration());

    HTTPHeaders headers = request_.headers;
    // The cookies go into the message and not into request_, so each send looks them up afresh for
    // its address.
    if (request_.handlesCookies && configuration_.cookies && !headers.contains(u"Cookie")) {
        QStringList cookies;
        for (const QNetworkCookie &cookie : configuration_.cookies->cookiesFor(request_.url))
            cookies << QString::fromUtf8(cookie.toRawForm(QNetworkCookie::NameAndValueOnly));
        headers.set("Cookie", cookies.join(u"; "));
    }
    if (cached_ && cached_->canRevalidate()) {
        headers.set("If-None-Match", cached_->response.headers.value(u"ETag"));
        headers.set("If-Modified-Since", cached_->response.headers.value(u"Last-Modified"));
    }
    // Setting this header disables Qt's own decompression, which doesn't detect truncated data.
    if (!headers.contains(u"Accept-Encoding"))
        headers.set("Accept-Encoding", "gzip");
    // Skipping empty values also drops the headers set above without content, such as Cookie with
    // no matching cookies or If-None-Match when the stored response has no ETag.
    for (const auto &[name, value] : headers) {
        if (!value.isEmpty())
            message.setRawHeader(name.toLatin1(), value.toUtf8());
    }
    return message;
}

void Transfer::send()
{
    const QUrl &url = request_.url;
    if (url.scheme() != u"https" && url.scheme() != u"http")
        return fail(url.isValid() && !url.scheme().isEmpty() ? URLError::UnsupportedURL : URLError::BadURL);
    if (!NetworkMonitor::reaches(url.host()))
        return fail(URLError::NotConnectedToInternet);
    if (!configuration_.allowsCellularAccess && NetworkMonitor::state().isCellular())
        return fail(URLError::DataNotAllowed);

    QNetworkRequest message = makeMessage();
    // The old reply must be gone before the state is reset, or its late signals would be taken for
    // those of the new one.
    dropReply();
    response_ = {};
    isSent_ = isReported_ = isTrustEvaluated_ = false;
    trustFailure_ = URLError::SecureConnectionFailed;
    if (isSafeMethod(request_)) {
        reply_ = request_.method == u"GET" ? manager_->get(message) : manager_->head(message);
    } else {
        // An empty body still gives a device, so such a request is sent with a length of 0. Null
        // means that the upload file couldn't be opened.
        std::unique_ptr<QIODevice> body = openBody();
        if (!body)
            return fail(URLError::FileDoesNotExist);
        // The body is streamed and not buffered by Qt, so its length has to be stated up front.
        message.setHeader(QNetworkRequest::ContentLengthHeader, body->size());
        message.setAttribute(QNetworkRequest::DoNotBufferUploadDataAttribute, true);
        const auto isRedirected = [this] { return response_.status == 307 || response_.status == 308; };
        body_ = new NonReplayableBody(std::move(body), isRedirected);
        reply_ = manager_->sendCustomRequest(message, request_.method.toLatin1(), body_);
        // The reply doesn't exist until the body has been passed to it; from here on it owns the
        // body and deletes it.
        body_->setParent(reply_);
    }
    connect(reply_, &QNetworkReply::requestSent, this, [this] { isSent_ = true; });
    connect(reply_, &QNetworkReply::metaDataChanged, this, &Transfer::readHead);
    connect(reply_, &QNetworkReply::readyRead, this, &Transfer::readBody);
    connect(reply_, &QNetworkReply::finished, this, &Transfer::replyFinished);
    connect(reply_, &QNetworkReply::sslErrors, this, &Transfer::evaluateCertificates);
    connect(reply_, &QNetworkReply::encrypted, this, &Transfer::checkCertificates);
    connect(reply_, &QNetworkReply::uploadProgress, this, [this](qint64 bytes, qint64 expected) {
        idle_.start();
        if (bytes > 0)
            listener_.sent(bytes, expected);
    });
    // A timeout of 60 seconds becomes 60000 ms. Later calls of start() without an argument reuse
    // this interval, so it limits the silence between two events and not the whole transfer.
    idle_.start(int(request_.timeout * 1000));
}

std::unique_ptr<QIODevice> Transfer::openBody() const
{
    std::unique_ptr<QIODevice> body;
    if (uploadFile_.isEmpty()) {
        auto buffer = std::make_unique<QBuffer>();
        buffer->setData(request_.body);
        body = std::move(buffer);
    } else {
        body = std::make_unique<QFile>(uploadFile_);
    }
    return body->open(QIODevice::ReadOnly) ? std::move(body) : nullptr;
}

void Transfer::end()
{
    // Also stops an answer to a redirect that arrives after the end.
    hasEnded_ = true;
    idle_.stop();
    dropReply();
}

void Transfer::dropReply()
{
    if (!reply_)
        return;
    // abort() emits finished, which would run replyFinished() for a reply being given up, so the
    // signals are disconnected first. Deletion is deferred because this may be running inside one
    // of the reply's own signals.
    reply_->disconnect(this);
    reply_->abort();
    reply_->deleteLater();
    reply_ = nullptr;
    body_ = nullptr;
}

void Transfer::setPaused(bool isPaused)
{
    if (std::exchange(isPaused_, isPaused) == isPaused || !reply_)
        return;
    // With a full buffer of 64 KiB Qt stops reading the socket; 0 removes the limit.
    reply_->setReadBufferSize(isPaused ? 64 * 1024 : 0);
    if (isPaused)
        return idle_.stop();
    idle_.start();
    readBody();
    // A reply that finished during the pause was ignored by replyFinished(), so that step is made
    // up for now. The reply is null if reading the body has failed.
    if (reply_ && reply_->isFinished())
        replyFinished();
}

void Transfer::readHead()
{
    idle_.start();
    response_ = headOf(*reply_);
    // Done for redirects and challenges as well, so the next request can already send the new
    // cookies.
    if (request_.handlesCookies && configuration_.cookies) {
        const auto cookies = reply_->header(QNetworkRequest::SetCookieHeader).value<QList<QNetworkCookie>>();
        configuration_.cookies->setCookies(cookies, request_.url);
    }
    // Redirects, 304s and challenges are reported only if they turn out to be the final response.
    if (!isRedirect(response_) && response_.status != 304 && response_.status != 401)
        report(response_);
}

void Transfer::report(const URLResponse &response)
{
    // Both readHead() and conclude() get here, but the listener sees one head per reply.
    if (std::exchange(isReported_, true))
        return;
    decoder_ = std::make_unique<ContentDecoder>(response.headers.value(u"Content-Encoding"), request_.maxResponseSize);
    cacheBuffer_.reset();
    if (configuration_.cache)
        cacheBuffer_.emplace();
    listener_.received(response);
}

void Transfer::readBody()
{
    if (isPaused_)
        return;
    // The body of a redirect, for example, is never read.
    if (!isReported_ && reply_->bytesAvailable() > request_.maxResponseSize)
        return fail(URLError::DataLengthExceedsMaximum);
    // Bytes of an unreported response stay in the reply. If a 401 turns out to be final,
    // conclude() reports it and then reads them.
    if (!isReported_)
        return;
    idle_.start();
    QByteArray decoded;
    if (const auto failure = decoder_->decode(reply_->readAll(), decoded))
        return fail(*failure);
    if (decoded.isEmpty())
        return;
    // Once the limit is passed, the buffer is gone for the rest of the response. With a limit of
    // 100 bytes and 60 held, a piece of 50 drops it, and a later piece of 10 isn't kept either.
    // The listener still gets every piece.
    if (cacheBuffer_ && cacheBuffer_->size() + decoded.size() <= configuration_.cache->maxBodySize())
        cacheBuffer_->append(decoded);
    else
        cacheBuffer_.reset();
    listener_.received(decoded);
}

void Transfer::replyFinished()
{
    if (isPaused_)
        return;
    // The time a listener takes to decide about a redirect must not count as a timeout.
    idle_.stop();
    const auto failure = failureOf(*reply_);
    // When a connection drops, Qt also fails the requests that are waiting for one to the same host.
    const bool isUnsent = body_ ? !body_->mayBeSent() : !isSent_;
    // Resending is limited to requests the server can't have received in full, since repeating
    // others could repeat their effect.
    if (failure == URLError::ConnectionLost && isUnsent && ++unsentAttempts_ < maxUnsentAttempts)
        return send();
    // A failed handshake is reported with the reason that evaluateCertificates() has recorded.
    if (failure)
        return fail(failure == URLError::SecureConnectionFailed ? trustFailure_ : *failure);
    if (isRedirect(response_))
        followRedirect();
    else if (!answerPasswordChallenge())
        conclude();
}

void Transfer::followRedirect()
{
    const URLRequest next = redirectedBy(response_, request_);
    if (request_.url.scheme() == u"https" && next.url.scheme() == u"http")
        return fail(URLError::RequiresSecureConnection);
    if (++redirects_ > maxRedirects)
        return fail(URLError::TooManyRedirects);
    // The answer may come after this object is deleted or ended, which the guard covers. No
    // request means that the redirect itself becomes the final response.
    listener_.redirected(response_, next, [guard = QPointer<Transfer>(this)](std::optional<URLRequest> next) {
        if (!guard || guard->hasEnded_)
            return;
        if (!next)
            return guard->conclude();
        guard->request_ = *next;
        if (isSafeMethod(*next))
            guard->uploadFile_.clear();
        // The new address may ask for a password of its own, so it gets the full number of
        // attempts.
        guard->passwordsTried_ = 0;
        guard->start();
    });
}

// Returns true if the challenge has been dealt with, by a new request or by failing, and false if
// the response should be delivered as it is.
bool Transfer::answerPasswordChallenge()
{
    auto challenge = passwordChallenge(response_);
    if (!challenge || passwordsTried_ == maxPasswordAttempts)
        return false;
    challenge->previousFailures = passwordsTried_++;
    const ChallengeAnswer answer = ask(*challenge);
    if (answer.kind == ChallengeAnswer::Usual)
        return false;
    if (answer.kind == ChallengeAnswer::Refuse) {
        fail(URLError::AuthenticationCancelled);
    } else {
        // Kept in request_, so redirects to the same host and port carry it along.
        request_.headers.set("Authorization", authorization(request_, response_, answer));
        send();
    }
    return true;
}

void Transfer::conclude()
{
    if (response_.status == 304 && cached_) {
        // A 304 has no body, so its Content headers don't describe the stored one and must not
        // replace those of the entry.
        for (const auto &[name, value] : response_.headers) {
            if (!name.startsWith(u"Content-", Qt::CaseInsensitive))
                cached_->response.headers.set(name, value);
        }
        configuration_.cache->store(request_, cached_->response, cached_->body);
        return deliverCached();
    }
    report(response_);
    // Fetches what is left, including the body of a response held back until now. A failure in
    // there has already told the listener, so nothing may follow it.
    readBody();
    if (!reply_)
        return;
    if (!decoder_->isComplete())
        return fail(URLError::CannotDecodeRawData);
    if (configuration_.cache) {
        // A body too large to keep, or a request that may have changed something, removes the
        // entry for the address, which could be outdated now.
        if (cacheBuffer_ && isSafeMethod(request_))
            configuration_.cache->store(request_, response_, *cacheBuffer_);
        else
            configuration_.cache->remove(request_.url);
    }
    listener_.ended({});
}

// The stored body was collected after decoding, so it goes to the listener without passing the
// decoder.
void Transfer::deliverCached()
{
    listener_.received(cached_->response);
    listener_.received(cached_->body);
    listener_.ended({});
}

void Transfer::fail(URLError::Code code)
{
    // Ends first, so that no signal of the reply can reach the listener after the error.
    end();
    listener_.ended(URLError::make(code, request_.url));
}

// Qt heeds ignoreSslErrors() only during this signal, so the answer has to be given at once.
// Accepting has no effect on a Deny. Unless the errors are ignored, the handshake fails and
// replyFinished() reports trustFailure_.
void Transfer::evaluateCertificates(const QList<QSslError> &errors)
{
    isTrustEvaluated_ = true;
    const TrustResult result = resultOf(errors, trustFailure_);
    const ChallengeAnswer answer = ask({.trust = result});
    if (answer.kind == ChallengeAnswer::Accept && result != TrustResult::Deny)
        reply_->ignoreSslErrors(errors);
    else if (answer.kind == ChallengeAnswer::Refuse)
        trustFailure_ = URLError::AuthenticationCancelled;
}

// Called before any of the request has been sent.
void Transfer::checkCertificates()
{
    // Certificates with errors have already been put to the handler, which isn't asked a second
    // time.
    if (!isTrustEvaluated_ && ask({.trust = TrustResult::Proceed}).kind == ChallengeAnswer::Refuse)
        fail(URLError::AuthenticationCancelled);
}

// Fills in the host and port of the current request, which after a redirect is the new one. The
// certificate chain comes from the reply, so a trust challenge needs one in progress.
ChallengeAnswer Transfer::ask(AuthenticationChallenge challenge) const
{
    if (!configuration_.answerChallenge)
        return {};
    challenge.host = request_.url.host();
    challenge.port = portOf(request_.url);
    if (challenge.method == AuthenticationChallenge::Method::ServerTrust)
        challenge.certificates = reply_->sslConfiguration().peerCertificateChain();
    return configuration_.answerChallenge(challenge);
}
