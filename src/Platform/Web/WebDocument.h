#pragma once

#include "Platform/URLLoading/URLSession.h"
#include "Platform/Web/SimplifiedHtml.h"

#include <QHash>
#include <QSet>
#include <QTextDocument>

// A page's text, tables and images. Resources are loaded only from the network, never from files.
class WebDocument : public Object, private QTextDocument
{
public:
    struct Callbacks
    {
        std::function<void()> changed;  // lay the page out again
        std::function<void()> advanced; // the resource progress has changed
    };

    explicit WebDocument(Callbacks callbacks);
    ~WebDocument() override;

    void show(const QString &html, const QUrl &address);
    void layOut(double width);
    QUrl resolved(const QString &link) const { return address_.resolved(QUrl(link)); }
    const QTextDocument &text() const { return *this; }
    // The y position of the anchor "#name".
    std::optional<double> topOf(const QString &anchorName) const;
    // By the images' "src".
    QHash<QString, QRectF> imageFrames() const;
    // The share of images and style sheets that have loaded or failed; 1 without any.
    double resourceProgress() const { return requested_ ? 1 - double(loading_.size()) / requested_ : 1; }

private:
    QVariant loadResource(int type, const QUrl &name) override;
    void loadImages();
    void stopLoading();
    void readHtml();
    void load(int type, const QUrl &address);
    void decode(const QUrl &address, const QByteArray &data);
    void finished(const QUrl &address, const QVariant &resource);
    void showResources();

    static constexpr qint64 maxImageSize = 100 << 20;

    const Callbacks callbacks_;
    const URLSession session_;
    const DispatchQueue decoding_{"web images"};
    QHash<QUrl, QVariant> resources_; // by URL; placeholders while loading
    QSet<QUrl> loading_;
    int requested_ = 0; // by the current page
    std::vector<URLSession::Task> tasks_;
    std::shared_ptr<std::atomic<bool>> isLeft_ = std::make_shared<std::atomic<bool>>(false);
    Subscription nextLayout_;
    double pause_ = 0; // before it, in seconds
    qint64 imageSize_ = 0;
    QString html_;
    QUrl address_;
    StyleBudget styles_{{}};
};
