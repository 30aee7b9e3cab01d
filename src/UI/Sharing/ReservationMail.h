#pragma once

#include <QUrl>

class RZCompletedResvana;

// Tells a friend about the stay. It contains neither the number nor the PIN.
QString emailBodyTemplateForFriendShare(const RZCompletedResvana &resvana, bool isHTML);

// Links for showMailComposer().
QUrl URLEmailForFriendShare(const RZCompletedResvana &resvana);
QUrl URLEmailForAppShare(const RZCompletedResvana &resvana);
QUrl URLEmailForCuca(const RZCompletedResvana &resvana); // to customer service
