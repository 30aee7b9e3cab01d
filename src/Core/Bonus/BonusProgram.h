#pragma once

#include <QUrl>
#include <QVariant>

#include <optional>

// A partner's programme in which business travellers earn points, such as an airline's miles.
struct BonusProgram
{
    // The reward with the highest priority in a response; none if there is no usable one.
    static std::optional<BonusProgram> fromResponse(const QVariant &response);

    // Texts are translations keyed by the partner's code.
    QString providerName() const;
    QString programName() const;
    QString pointName() const;
    QString pointNameForCount(qint64 count) const;
    QString pointTitle() const;
    QString bannerText() const;

    // The server's images, or else the partner's default ones for this screen.
    QUrl logoPath() const;
    QUrl bannerPath() const;

    qint64 providerID = 0;
    QString providerCode;
    size_t bannerPosition = 1; // number of properties before the banner
    QUrl logoURL = {}, bannerURL = {};
};
