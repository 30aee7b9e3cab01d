/*
 * Checks that each card type has a logo and that each badge name leads to an existing image.
 */
#include "Core/DataModel/Payments/AcceptedCreditCardsFormatting.h"
#include "UI/Images/CreditCardImages.h"

#include <gtest/gtest.h>

TEST(CreditCardImagesTests, EveryTypeHasALogoAndEveryBadgeExists)
{
    // An unknown type, passed as null, still gets an image, and so does an empty number below.
    EXPECT_FALSE(cardImageForType(nullptr).isNull());
    for (const auto &type : CreditCardType::all())
        EXPECT_FALSE(cardImageForType(type.get()).isNull()) << type->ID();
    for (const QString &name : AcceptedCreditCardsFormatting::imageNamesForCreditCardTypes())
        EXPECT_FALSE(UIImage::named(name).isNull()) << qPrintable(name);
    for (const char *number : {"", "62", "4"})
        EXPECT_FALSE(imageForCreditCardNumber(number).isNull()) << number;
}
