#pragma once

#include <QImage>
#include <QUrl>

class Hotel;

struct WechatShareActivity
{
    QString shareTitle = {}, shareDescription = {};
    QUrl shareLink = {};
    QImage shareImage = {}, shareImageThumbnail = {};

    void performActivity() const;
};

class RZWechatShare
{
public:
    // In simplified Chinese, when the client is available.
    static bool shouldShowWechatShareOption();
    static QString shareTitleFromHotel(const Hotel &hotel);
    static QString shareMessageFromHotel(const Hotel &hotel);
    // The main photo if it is in memory, else null.
    static QImage shareImageFromHotel(const Hotel &hotel);
};
