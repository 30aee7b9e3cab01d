#pragma once

#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/RequestHandle.h"

#include <functional>

class RZCompletedResvana;

// Wallet passes for reservations.
struct RZPassKit
{
    static bool canUseWalletOrPassbook();
    // Only for a stay that isn't over or cancelled.
    static bool canAddPassFor(const RZCompletedResvana &resvana);
    // As opposed to the older pass book.
    static bool isWalletSupported();
    static QString addPassTitle();

    // The pass is the content of a ".pkpass" file.
    static RequestHandle downloadPass(const RZCompletedResvana &resvana,
                                      std::function<void(const QByteArray &pass, const Error &)> completion);
};
