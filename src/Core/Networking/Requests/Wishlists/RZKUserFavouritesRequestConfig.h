#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Lists or changes the account's favourite destinations, depending on the action.
class RZKUserFavouritesRequestConfig : public RZKRequestConfig2
{
public:
    explicit RZKUserFavouritesRequestConfig(QString action) : action(std::move(action)) {}

    QString receiver() const override { return "mobile.userFavourites"; }
    const Fields &fields() const override;

    QString action;
    quint64 detailLevel = unset;
    std::vector<QDate> lastBeenThere;
    std::vector<qint64> objectId;
    QStringList objectType;
};
