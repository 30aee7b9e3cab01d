#pragma once

#include "Platform/URLLoading/ContentDecoder.h"
#include "Platform/URLLoading/TransferListener.h"
#include "Platform/URLLoading/URLError.h"
#include "Platform/URLLoading/URLSessionConfiguration.h"

#include <QNetworkReply>
#include <QTimer>

class NonReplayableBody;

// Runs one request through redirects and challenges to its final response. Loading thread only.
class Transfer : public QObject
{
public:
    // An upload file replaces the request's body.
    Transfer(std::shared_ptr<QNetworkAccessManager> manager, const URLSessionConfiguration &configuration,
             URLRequest request, const QString &uploadFile, TransferListener &listener);

    void start();
    // The listener is not called after this.
    void end();
    // While paused, the socket isn't read, which applies back pressure to the server.
    void setPaused(bool isPaused);

private:
    bool respondFromCache();
    void send();
    void dropReply();
    QNetworkRequest makeMessage() const;
    std::unique_ptr<QIODevice> openBody() const;

    void readHead();
    void readBody();
    void replyFinished();
    void followRedirect();
    bool answerPasswordChallenge();
    void report(const URLResponse &response);
    void conclude();
    void deliverCached();
    void fail(URLError::Code code);

    void evaluateCertificates(const QList<QSslError> &errors);
    void checkCertificates();
    ChallengeAnswer ask(AuthenticationChallenge challenge) const;

    const std::shared_ptr<QNetworkAccessManager> manager_;
    const URLSessionConfiguration &configuration_;
    URLRequest request_;
    QString uploadFile_;
    TransferListener &listener_;

    QNetworkReply *reply_ = nullptr; // the current or last reply
    // Null for a request that Qt may resend.
    NonReplayableBody *body_ = nullptr;
    QTimer idle_;
    URLResponse response_;
    bool isSent_ = false; // completely
    bool isReported_ = false;
    bool isPaused_ = false;
    bool hasEnded_ = false;
    std::unique_ptr<ContentDecoder> decoder_;
    std::optional<CachedResponse> cached_;
    std::optional<QByteArray> cacheBuffer_; // the body so far, while the response is cacheable

    int redirects_ = 0;
    int unsentAttempts_ = 0;
    int passwordsTried_ = 0;
    bool isTrustEvaluated_ = false;
    URLError::Code trustFailure_ = URLError::SecureConnectionFailed;
};
