#pragma once

#include "Platform/URLLoading/ContentDecoder.h"
#include "Platform/URLLoading/TransferListener.h"
#include "Platform/URLLoading/URLError.h"
#include "Platform/URLLoading/URLSessionConfiguration.h"

#include <QNetworkReply>
#include <QTimer>

// One request on its way, over redirects and challenges, to the answer that counts. Belongs to the loading thread.
class Transfer : public QObject
{
public:
    // A file to upload takes the place of the request's body.
    Transfer(QNetworkAccessManager &manager, const URLSessionConfiguration &configuration, URLRequest request,
             const QString &uploadFile, TransferListener &listener);

    void start();
    // Nothing is heard of it afterwards.
    void end();
    // While paused nothing is read, so that the server has to wait.
    void setPaused(bool isPaused);

private:
    bool respondFromCache();
    void send();
    void dropReply();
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

    QNetworkAccessManager &manager_;
    const URLSessionConfiguration &configuration_;
    URLRequest request_;
    QString uploadFile_;
    TransferListener &listener_;

    QNetworkReply *reply_ = nullptr; // of the request that is out, or was last
    QTimer idle_;
    URLResponse response_;
    bool isReported_ = false;
    bool isPaused_ = false;
    bool hasEnded_ = false;
    std::unique_ptr<ContentDecoder> decoder_;
    std::optional<CachedResponse> cached_;
    std::optional<QByteArray> cacheBuffer_; // the body so far, while it may go into the cache

    int redirects_ = 0;
    int passwordsTried_ = 0;
    bool isTrustEvaluated_ = false;
    URLError::Code trustFailure_ = URLError::SecureConnectionFailed;
};
