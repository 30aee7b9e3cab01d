#pragma once

#include "Platform/URLLoading/URLSession.h"

#include <QHash>
#include <QTextDocument>

// A page's text, tables and images. Resources are loaded only from the network, never from files.
class WebDocument : public Object, private QTextDocument
{
public:
    explicit WebDocument(std::function<void()> changed);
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
    double resourceProgress() const { return tasks_.empty() ? 1 : double(finishedTasks_) / double(tasks_.size()); }

private:
    QVariant loadResource(int type, const QUrl &name) override;
    void loadImages();
    void stopLoading();
    void received(int type, const QUrl &address, const QByteArray &data);

    const std::function<void()> changed_;
    const URLSession session_;
    QHash<QUrl, QVariant> resources_; // by URL; placeholders while loading
    std::vector<URLSession::Task> tasks_;
    size_t finishedTasks_ = 0;
    QString html_;
    QUrl address_;
};
