/*
 * Holds what a guest asks for and derives the departure date and the adults in each room from it.
 */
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
    bool isSignedIn = false;
    bool isForMember = false; // of the loyalty programme

    QDate departure() const { return arrival.addDays(nights); }
    // The first rooms take the remainder: 5 adults in 3 rooms give 2, 2, 1. Needs at least one
    // room, as it divides by their number.
    QList<int> adultsByRoom() const
    {
        QList<int> counts(rooms, adults / rooms);
        for (int room = 0; room < adults % rooms; ++room)
            ++counts[room];
        return counts;
    }
};
