#pragma once

#include <QDate>
#include <QList>

// The requested stay.
struct WorldStay
{
    QDate arrival;
    int nights = 1;
    int rooms = 1;
    int adults = 2;
    QList<int> childAges = {};
    bool isForMember = false; // of the loyalty programme

    QDate departure() const { return arrival.addDays(nights); }
    // A baby sleeps in a cot.
    int sleepers() const
    {
        return adults + int(std::ranges::count_if(childAges, [](int age) { return age > 2; }));
    }
    int sleepersPerRoom() const { return (sleepers() + rooms - 1) / rooms; }
};
