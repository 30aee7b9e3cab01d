#pragma once

#include "Core/Networking/XYCall.h"
#include "Platform/Foundation/RequestHandle.h"

#include <QVariantMap>

// Downloads the texts and places of a city's guide. Destroying it cancels the request. Main thread only.
class GuideContentRequest : public Object, public XYDelegate
{
public:
    // Called once, on the main thread. Nothing is null in the record.
    using Completion = std::function<void(const QVariantMap &record, const Error &error)>;

    GuideContentRequest(qint64 ufi, Completion completion) : ufi_(ufi), completion_(std::move(completion)) {}
    void start();
    const QString &language() const { return language_; }

    void callDidFinish(const QByteArray &data) override;
    void methodDidFail(const QString &method, const Error &error) override;

private:
    std::function<void(const QVariant &, const Error &)> deliver();
    void finish(QVariantMap record, const Error &error);
    void addRestaurants(const QVariantMap &record);
    Error checkRecord(const QVariantMap &record) const;

    const qint64 ufi_;
    const Completion completion_;
    QString language_;
    XYCall call_{this};
    RequestHandle request_;
};

// The language chosen for the city's guide, or else the application's.
QString guideLanguage(qint64 ufi);

// The path of the guide's images for this device, on the host for static content.
QString guideImagesPath(const QVariantMap &record);
