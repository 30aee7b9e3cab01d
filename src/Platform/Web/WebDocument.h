#pragma once

#include "Platform/Foundation/Weak.h"
#include "Platform/URLLoading/URLSession.h"

#include <QHash>
#include <QTextDocument>

// The text, tables and pictures of a page. What belongs to it comes from the web alone, never from a file.
class WebDocument : public Object, private QTextDocument
{
public:
    explicit WebDocument(std::function<void()> changed);
    ~WebDocument() override;

    void show(const QString &html, const QUrl &address);
    void layOut(double width);
    QUrl resolved(const QString &link) const { return address_.resolved(QUrl(link)); }
    const QTextDocument &text() const { return *this; }
    // Where the place that "#name" stands for begins.
    std::optional<double> topOf(const QString &anchorName) const;

private:
    QVariant loadResource(int type, const QUrl &name) override;
    void stopLoading();
    void received(int type, const QUrl &address, const QByteArray &data);

    const std::function<void()> changed_;
    const URLSession session_;
    QHash<QUrl, QVariant> resources_; // by address; empty ones while they are on their way
    std::vector<URLSession::Task> tasks_;
    QString html_;
    QUrl address_;
};
