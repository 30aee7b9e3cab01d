#pragma once

#include <QString>

#include <optional>

class Resvana;

// Keeps the special request for recommended extra beds in step with the beds, until the traveller edits it.
class ExtraBedsRequest
{
public:
    // Follows nothing if the stay's comment is another text.
    explicit ExtraBedsRequest(const Resvana &stay);

    // The text for the form's field after a bed was switched on or off.
    QString updated(const Resvana &stay, const QString &shown);
    // The text for the field after the user has changed, without what the former one wrote.
    QString restored(const Resvana &stay);

private:
    bool isNeeded_ = false;
    std::optional<QString> written_;
};
