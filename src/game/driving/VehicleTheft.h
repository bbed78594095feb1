#pragma once

#include "game/driving/Drive.h"

namespace game {

// The spot at a dealership where a vehicle can be stolen. The server picks it, and the getaway ends at home or in jail.
class VehicleTheft : public Drive {
public:
    void Describe(Fields& fields) override;

private:
    Kind GetKind() const override;
    void OnTapped() override;
    bool Settle(const Reply& reply, const RunReport& report) override;
    void OnResultFail(std::string_view popup) override;

    bool IsMotorcycle() const { return DriveType == EDriveType::MotorcycleTheft; }
    void Request();
    bool OnRequestSuccess(const Reply& reply);
    float GetRoadLength(const Vehicle& vehicle) const;
    ActivityResult BookGetaway(const Reply& reply, const RunReport& report, bool bIsKept) const;
};

}  // namespace game
