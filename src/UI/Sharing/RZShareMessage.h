#pragma once

#include <QImage>
#include <QUrl>

class Hotel;

struct RZShareMessage
{
    QString text;
    QString shareSubject = {};
    QUrl link = {};
    QImage shareImage = {};

    QString textWithLink() const;
};

// Where the user shared from. The number is part of the link.
enum class ShareSourcePage { SearchResults = 0, HotelPage = 1, Confirmation = 2 };

// The property's page on the website. Empty if the server named none.
QUrl hotelShareUrlWithHotel(const Hotel &hotel, ShareSourcePage page, const QString &label);
RZShareMessage shareMessageForHotel(const Hotel &hotel, ShareSourcePage page);
RZShareMessage shareMessageForApplication();
