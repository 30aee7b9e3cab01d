#pragma once

#include <QString>

class Hotel;
class Resvana;

// "You're saving €20 as a member". Empty without savings or without a currency.
QString lumaroSavingsText(const Hotel &hotel, double amount);
// For the overview. Empty if the property has freebies, because their row then names the savings.
QString lumaroSavingsTextForOverview(const Resvana &stay);
