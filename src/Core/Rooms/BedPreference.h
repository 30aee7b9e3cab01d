#pragma once

#include <QStringList>
#include <memory>
#include <optional>

class RZRoomBlock;
class Resvana;

// The preferred beds of one selected room, or of all rooms of an offer. The choice itself is stored in the reservation.
class BedPreference
{
public:
    // Without a room index, the choice also applies to rooms that are selected later.
    BedPreference(std::shared_ptr<Resvana> stay, std::shared_ptr<const RZRoomBlock> roomBlock,
                  std::optional<size_t> roomIndex = {});

    static bool userCanSelectBedConfiguration(const RZRoomBlock &room);

    // "No preference", then the offer's configurations. Empty if there is nothing to choose.
    QStringList options() const;
    // An index into options(). A stored configuration that the offer no longer has counts as no preference.
    int selectedOption() const;
    void selectOption(int option) const;
    QString localizedDescription() const;

private:
    std::optional<size_t> storedConfigurationIndex() const;

    std::shared_ptr<Resvana> stay_;
    std::shared_ptr<const RZRoomBlock> roomBlock_;
    std::optional<size_t> roomIndex_;
};
