#pragma once

#include <QString>

#include <memory>

class RZCompletedResvana;
class RZKProcessResvanaRequestConfig;
struct KeptChange;

// What an order asks for, to tell whether a reservation that is found later is the one that it makes.
class OrderContents
{
public:
    // `expected` is the reservation as the form shows it.
    OrderContents(const RZKProcessResvanaRequestConfig &request, std::shared_ptr<const RZCompletedResvana> expected);

    // Rooms, extras, days and guests, but no card or address. For KeptChange::contents.
    const QString &text() const { return text_; }
    bool isSame(const KeptChange &earlier) const;
    // `reserved` is what the server has for the earlier order. Null if its user has signed out.
    bool isReserved(const KeptChange &earlier, const RZCompletedResvana *reserved) const;

private:
    QString text_;
    std::shared_ptr<const RZCompletedResvana> expected_;
};
