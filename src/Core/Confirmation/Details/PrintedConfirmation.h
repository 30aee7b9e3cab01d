#pragma once

#include <QString>

class RZCompletedResvana;

// The confirmation as a document for pdfFromHtml(). It contains the PIN.
QString printedConfirmationHtml(const RZCompletedResvana &resvana);
