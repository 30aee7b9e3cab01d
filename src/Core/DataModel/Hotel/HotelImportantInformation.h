#pragma once

#include <QString>

#include <vector>

// A sentence about a reservation that its guest has to know, as the server wrote it.
struct HotelImportantInformation
{
    QString phrase;
    qint64 sentenceId = 0; // 0 for plain text

    bool isAboutPayment() const { return sentenceId == 8 || sentenceId == 9; }
    bool isAboutKeyCollection() const { return sentenceId == 1 || sentenceId == 4; }
};

// A line for each sentence, or for those about payment alone with an empty line between them.
QString importantInformation(const std::vector<HotelImportantInformation> &sentences, bool withPaymentInfo,
                             bool withKeyCollectionInfo);
QString importantInformationWithPaymentInfoOnly(const std::vector<HotelImportantInformation> &sentences);
